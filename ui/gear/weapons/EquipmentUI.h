// All weapons, a page for each. One that the player has can be chosen here.
#pragma once

#include "ui/gear/panels/GearPage.h"
#include "ui/gear/weapons/EquipmentConfig.h"

class Slider;
class SliderProperty;
class Text;

class EquipmentUI final : public GearPage {
 public:
  static const Class description;
  static constexpr const char* Name = "EquipmentUI";

  static void Show();
  static void Show(int index);  // turns the open panel to a weapon, or with 0 to the gift box

  std::vector<int> pages() const override;
  Thing thingOn(int page) const override;
  Thing thing() const override { return m_isPackage ? nullptr : GearPage::thing(); }
  int firstPage() const override;  // a weapon that the player lacks
  void Refresh(bool isModel) override;
  void OnClose() override;

  void OnClickCarry();
  void OnClickUnlockEquipment();  // opens the gift box
  void onClickDownLoad();

  // Set by the layout.
  Ref<Text> m_labelName;                                 // of the gift box
  std::vector<Ref<Text>> m_labelUnlockInformation;       // each says what is shown
  std::vector<Ref<SliderProperty>> m_listSliderUpgrade;  // attack and power
  Ref<Object> m_objectCarry;                             // chooses the weapon
  Ref<Object> m_objectWeapon, m_objectPackage;           // all about a weapon, and about the gift box
  Ref<Slider> m_sliderUpgradeProgress;
  Ref<Text> m_textUpgradeProgress;

  void onEnabled() override;

 protected:
  void OnItemUpgradeEvent(const ItemUpgradeEvent& evt) override;
  void OnItemCountChangeEvent(const ItemCountChangeEvent& evt) override;

 private:
  void turned();
  bool choose(int itemId) const;  // false for what is no weapon
  void RefreshProperties(const EquipmentConfig& weapon);
  void RefreshProgress(const EquipmentConfig& weapon);

  bool m_isPackage = false;
};
