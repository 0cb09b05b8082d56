// The three weapons of a role, side by side. It is the role chosen for duels, whom the menu showed last.
#pragma once

#include "engine/base/Singleton.h"
#include "ui/gear/panels/GearPanel.h"

class GearButton;
class WeaponMsg;
struct EquipmentConfig;

class WeaponUI final : public GearPanel {
 public:
  static const Class description;
  static inline Singleton<WeaponUI> s_instance;
  static constexpr const char* Name = "WeaponUI";

  static void Show();

  Thing thing() const override;  // the first one
  void Refresh(bool isModel) override;
  void OnClose() override;

  // Set by the layout: a card for each weapon, and buttons beside the cards, which are about the first one.
  std::vector<Ref<WeaponMsg>> m_weaponList;
  std::vector<Ref<GearButton>> m_listButton;

  void onCreated() override;
  void onEnabled() override;

 protected:
  void OnItemUpgradeEvent(const ItemUpgradeEvent& evt) override;
  void OnItemCountChangeEvent(const ItemCountChangeEvent& evt) override;

 private:
  int firstWeapon() const;                                   // its item
  std::shared_ptr<EquipmentConfig> weapon(int place) const;  // one that the table lacks has no card
  Ref<UIModelHelper> figureOf(int itemId) const;             // none for other things
  void focusOnCarried();

  int m_newIndex = 1;  // the `showIndex` of the role
};
