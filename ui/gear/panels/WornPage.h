// A screen of what fighters wear: hats or backpacks. The last page is a gift, as long as the player lacks the package of roles.
//
//   class UIHat final : public WornPage {
//    public:
//     static const Class description;
//     const IManager& manager() const override { return *HatManager::instance; }
//     std::shared_ptr<WornRecord> wornOn(int page) const override { ... }
//   };
//
// The layout is a copy of "UI/Blocks/WornPage".
#pragma once

#include "ui/gear/panels/GearPage.h"
#include "ui/gear/records/WornRecord.h"

class ButtonPayConfig;
class Image;
class Text;
class UILevelStar;

class WornPage : public GearPage {
 public:
  static const Class description;

  virtual IManager& manager() const = 0;
  virtual std::vector<int> wornPages() const = 0;
  virtual std::shared_ptr<WornRecord> wornOn(int page) const = 0;  // none on the page of the gift

  static bool hasGift();
  bool isGift() const { return !wornOn(page()); }
  std::vector<int> pages() const override;
  Thing thingOn(int page) const override;

  void Refresh(bool isModel) override;
  void buy(const Thing& thing, DealReason reason) override;  // on the page of the gift its box opens
  void OnClickCarry();

  // Set by the layout.
  Ref<Text> m_labelName, m_labelUnlockInformation;
  Ref<Image> m_spriteGrade;
  Ref<Object> m_objectInfo;                              // the bonuses
  std::vector<Ref<Text>> m_listLabelUpgradeName;         // of both bonuses
  std::vector<Ref<Text>> m_listLabelUpgradeInformation;  // both now, then both on the next level
  std::vector<Ref<UILevelStar>> m_listLevelStar;         // now and on the next level; may be missing
  Ref<ButtonPayConfig> m_buttonUnlock;
  Ref<Object> m_objectCarry;

 protected:
  void OnItemCountChangeEvent(const ItemCountChangeEvent& evt) override;
  void openFirst();  // after the gift has gone

 private:
  void showBonuses(const WornRecord& worn);
  void refreshCarry();
  void offerPackage();
};
