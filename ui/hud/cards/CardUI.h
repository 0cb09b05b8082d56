// Cards on the table after a level, the panel "CardUI". The player turns one and gets what lies behind it; then the others show
// what they held, and can be bought together.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Singleton.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/shell/remote/IptvPanel.h"

class CardItemUI;

class CardUI final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<CardUI> instance;
  static constexpr const char* Name = "CardUI";

  static void Show(int depth = -1);
  static void askForVIP(const Callback<>& confirmed);

  // Set by the layout.
  std::vector<Ref<CardItemUI>> cards;
  Ref<Object> rlButton, rlPay, rlVIP, rlFinger;  // collects all; its price; the VIP's own reward; a hand
  Ref<Image> spCurrentyLogo, spVipRewardLogo;
  Ref<Text> labDiamond, labButton, labVipRewardPrice;
  Ref<Text> m_labelInfo;  // seen as long as the panel cannot be closed
  Ref<Button> m_buttonClose;
  Vec3 rlButtonSingle{0, 280, 0}, rlButtonDouble{0, 210, 0};  // its place without `rlVIP`, and beside it
  bool showVipAtEnd = false;  // others than VIPs see the VIP's card at the end, too

  void OnClickItem(CardItemUI& card);
  void CollectionAll();
  void OnVIP();
  void Test() { RefreshPage(); }
  void OnClose() override;

  void onCreated() override { instance = this; }

 private:
  void RefreshPage();
  void TryShowVip();
  void showPrice();
  void drawFor(CardItemUI& card);
  void turn(CardItemUI& card);
  void turned(CardItemUI& card);
  void win(CardItemUI& card);
  void reveal();
  void revealOne(CardItemUI& card);
  void finishReveal();
  void collectNow();
  void buyVIP();
  bool isClosedToPlayer(const CardItemUI& card) const;

  CardType mType = CardType::最后一张VIP;
  std::shared_ptr<Item> mCost, vipRewardItem;
  std::vector<Ref<CardItemUI>> getItems;  // the player has got what these held
  int animationCount = 0, addCount = 0;
  bool canBack = true;
};
