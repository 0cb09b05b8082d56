// Sells a gift: a pack of the charge tables that has a tag. The purchase gives all that is in it.
//
//   GiftUI::Show(GiftType::QBGift, {*this, &Menu::giftClosed, false}, false);
//   void Menu::giftClosed(bool isBought);
#pragma once

#include <map>

#include "core/toolkit/Answer.h"
#include "engine/base/Singleton.h"
#include "engine/ui/Text.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/shell/remote/IptvPanel.h"
#include "ui/shell/widgets/RewardItemUI.h"

enum class GiftType { Pet, Role, Rider, Prop, QBGift };  // the last one is for new players

class GiftUI final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<GiftUI> instance;
  static constexpr const char* Name = "GiftUI";
  using CallBack_Void_B = Answer<bool>;  // bought; it hears that once, when the panel is closed

  static bool isForSale(GiftType giftType);  // the charge tables of this device have it
  static void Show(GiftType giftType, CallBack_Void_B callback, bool finger);

  void ShowPage(GiftType type, CallBack_Void_B callback, bool finger);
  void RefreshPage();
  void OnBuy();
  void OnClose() override { close(false); }
  void ShowCloseBtn() { rlClose->setActive(true); }  // for layouts that hide it at first

  // Set by the layout.
  Ref<Text> labTitle, labBtn, labPrice;
  Ref<Object> rlClose, rlFinger;
  std::vector<Ref<UIModelHelper>> m_listFigure;  // of the first things that have one,
  std::vector<Ref<RewardItemUI>> m_listReward;   // and a cell for each of the others

  void onCreated() override { instance = this; }
  void onEnabled() override;

 private:
  void close(bool isBought);
  void showContent();
  void OnBuyResult(bool ok, int chargeId, int count);
  std::string newThings() const;

  GiftType mType = GiftType::QBGift;
  CallBack_Void_B callback;
  std::map<int, int> m_coutQB;  // what the player had of each item before he paid
};
