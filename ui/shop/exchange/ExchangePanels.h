// Fragments for props, and toy cards for toys. No button leads here: the props do nothing in a fight, and the toys are given out by a
// page of the maker.
#pragma once

#include "engine/ui/Text.h"
#include "ui/shell/remote/IptvPanel.h"

class ExchangePanelUI final : public IptvPanel {
 public:
  static const Class description;
  static constexpr const char* Name = "ExchangePanel";

  Ref<Object> goodsReward;  // the way to the toy cards

  void OnClickButton(int row);  // from 1 on
  void OnGoodsReward();
  void SetData() {}  // a role was unlocked
  void OnClose() override;

  void onEnabled() override;
};

class ToyExchangeUI final : public IptvPanel {
 public:
  static const Class description;
  static constexpr const char* Name = "ToyExchangePanel";

  std::vector<Ref<Text>> m_listToyCard;  // how many the player has of each
  std::vector<Ref<Text>> m_listCoupon;
  Ref<Object> exchangeLabel, exchageButton;  // one of them is seen

  void OnExchange();
  void OnClose() override;

  void onEnabled() override;
};
