/*
 * Trades ten fragments for one prop, and shows the toy cards a player has collected. The first
 * panel changes the item counts itself and leads to the second, which leaves the exchange to a
 * page opened through TavrinSDK. What can be pressed differs on CM: there the way to the toy cards
 * is hidden, and a label replaces the exchange button.
 */
#include "ui/shop/exchange/ExchangePanels.h"

#include "core/items/ItemManager.h"
#include "engine/base/Format.h"
#include "services/facade/TavrinSDK.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/Refusal.h"

const Class ExchangePanelUI::description =
    Class::of<ExchangePanelUI, IptvPanel>("ExchangePanelUI")
        .field("goodsReward", &ExchangePanelUI::goodsReward)
        .OPERATIONS(ExchangePanelUI, OnClickButton, OnGoodsReward, SetData);
const Class ToyExchangeUI::description =
    Class::of<ToyExchangeUI, IptvPanel>("ToyExchangeUI")
        .FIELDS(ToyExchangeUI, m_listToyCard, m_listCoupon, exchangeLabel, exchageButton)
        .operation("OnExchange", &ToyExchangeUI::OnExchange);

namespace {

constexpr int kFragments = 10;  // for one prop
// The place in this table is the number that a button sends, less one: row 1 is the magnet. A new
// order here needs the same order in the layout.
constexpr struct {
  int prop, fragment;
} kRows[] = {{ItemID::Magnet, 1040}, {ItemID::Shield, 1041}, {ItemID::DoubleCoin, 1042}};

}  // namespace

// --- fragments

void ExchangePanelUI::onEnabled() {
  IptvPanel::onEnabled();
  goodsReward->setActive(!TavrinSDK::IsCM());
}

void ExchangePanelUI::OnClickButton(int row) {
  if (row < 1 || row > int(std::size(kRows))) return;
  auto [prop, fragment] = kRows[row - 1];
  ItemManager& items = *ItemManager::instance;
  // The fragments are taken before the prop is given, so a failed UseItem ends in a refusal and
  // nothing is handed out.
  if (!items.UseItem(fragment, kFragments))
    return GameHelper::refuse(items.GetItem(fragment)->name + "不足!");
  items.AddItem(prop, 1);
  UIManager::instance->showAlertTip("兑换" + items.GetItem(prop)->name + "成功!");
}

void ExchangePanelUI::OnGoodsReward() {
  UIManager::instance->ShowPanel(ToyExchangeUI::Name);
}
void ExchangePanelUI::OnClose() {
  UIManager::instance->HidePanel(Name);
}

// --- toy cards

void ToyExchangeUI::onEnabled() {
  IptvPanel::onEnabled();
  // Each label takes the item after the one before it, so the ids of the toy cards must follow
  // ToyCard1 without a gap, in the order of the layout.
  for (std::size_t i = 0; i < m_listToyCard.size(); ++i)
    m_listToyCard[i]->setText(toText(ItemManager::instance->GetItem(ItemID::ToyCard1 + int(i))->Count()));
  for (const Ref<Text>& coupon : m_listCoupon) coupon->setText("0");
  exchangeLabel->setActive(TavrinSDK::IsCM());
  exchageButton->setActive(!TavrinSDK::IsCM());
}

void ToyExchangeUI::OnExchange() {
  TavrinSDK::openOldRank("", "exchange");
}
void ToyExchangeUI::OnClose() {
  UIManager::instance->HidePanel(Name);
}
