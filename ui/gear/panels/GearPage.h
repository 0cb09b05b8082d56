// A screen of the menu with a page for each thing of a kind: wings, pets, golden armour. The thing stands on the model stage,
// and the layout is a copy of "UI/Blocks/GearPage".
//
//   class WarWingUI final : public GearPage {
//    public:
//     static const Class description;
//     std::vector<int> pages() const override { return WingManger::instance->pages(); }
//     Thing thingOn(int page) const override { return WingManger::instance->getWingAttrsByItemIDByIndex(page); }
//   };
//
// It takes the place of the page from which it was opened, and gives it back when it closes.
#pragma once

#include "ui/gear/panels/GearPanel.h"

class GearPage : public GearPanel {
 public:
  static const Class description;

  virtual std::vector<int> pages() const = 0;  // their numbers
  virtual Thing thingOn(int page) const = 0;
  virtual int firstPage() const { return 1; }  // on which the screen opens
  virtual std::string iconOf(int page) const;  // on the button of the page; the item's own picture
  virtual int roleShown() const { return 0; }  // with whom the menu goes on; 0 for the one who fights

  int page() const;
  Thing thing() const override { return thingOn(page()); }
  void Refresh(bool isModel) override;
  void OnClose() override;

  // Set by the layout, and may be missing there. The first says that the next VIP level brings the thing, the other sells it to
  // whoever has the thing on a lower level.
  Ref<Object> m_objectVIP, m_objectUnlockVIP;

  void onEnabled() override;

 protected:
  void showModel(const std::shared_ptr<Item>& item) override;
  void celebrate() override;

 private:
  void takePlace();
  void showPages(int page);
  void showVIP();

  std::string m_opener;
};
