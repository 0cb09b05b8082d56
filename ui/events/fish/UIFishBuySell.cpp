/*
 * Trades one kind of fish in either direction, at its current price and for the item m_payItemID.
 * Show opens the panel and then sets the fish and the direction, which Refresh turns into
 * captions, sprites and grey buttons. Each press ends in buySell, which sells at once, or tries to
 * buy and turns to PaymentManager if the player cannot pay. While enabled, the panel redraws
 * itself on news from FishManager.
 */
#include "ui/events/fish/UIFishBuySell.h"

#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "engine/base/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "services/payment/PaymentManager.h"
#include "ui/events/fish/FishManager.h"
#include "ui/events/fish/UIFish.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/tips/Refusal.h"

const Class UIFishBuySell::description =
    Class::of<UIFishBuySell, IptvPanel>("UIFishBuySell")
        .FIELDS(UIFishBuySell, m_listButton, m_buttonAll, m_listCount, m_stringLabelBuy, m_stringLabelSell,
                m_stringLabelBuyAll, m_stringSpriteBuy, m_stringSpriteSell, m_payItemID, m_payLess,
                m_stringTipSell, m_labelName, m_stringLabelName)
        .OPERATIONS(UIFishBuySell, OnClickBuySell1, OnClickBuySell5, OnClickBuySell10, OnClickSellAll);

namespace {

constexpr int kRequest = -1;

void setCaption(const Button& button, const std::string& caption) {
  button.object().getBelow<Text>()->setText(caption);
}

}  // namespace

void UIFishBuySell::Show(int itemID, TypeFishBuySell type) {
  // Comes first, because onCreated sets the instance that the next lines use.
  UIManager::instance->ShowPanel(Name, UIManager::instance->GetTopPanelZ() + UIFish::kAbovePage);
  instance->m_fish = FishManager::instance->getFishConfigByItemID(itemID);
  instance->m_type = type;
  instance->Refresh();
}

// Nobody can sell more than he has.
void UIFishBuySell::Refresh() {
  // The listener is added when the panel is enabled, which can be before Show has set a fish.
  if (!m_fish) return;
  bool isBuying = m_type == TypeFishBuySell::Buy;
  for (int i = 0; i < int(m_listButton.size()); ++i) {
    setCaption(*m_listButton[i], fillIn(isBuying ? m_stringLabelBuy : m_stringLabelSell, m_listCount.at(i)));
    GameHelper::SetSpriteCustom(*m_listButton[i], isBuying ? m_stringSpriteBuy : m_stringSpriteSell);
    // Only selling is limited by weight: with 3 held, a button for 5 turns grey, and one for 1
    // does not.
    m_listButton[i]->setGrey(!isBuying && m_listCount[i] > m_fish->weight());
  }
  setCaption(*m_buttonAll, m_stringLabelBuyAll);
  m_buttonAll->setGrey(m_fish->weight() <= 0);
  m_labelName->setText(
      fillIn(m_stringLabelName, m_fish->Iitem()->name, m_fish->weight(), m_fish->getCurrentPrice()));
}

void UIFishBuySell::onEnabled() {
  IptvPanel::onEnabled();
  FishManager::instance->addListener({*this, &UIFishBuySell::Refresh});
}

void UIFishBuySell::onDisabled() {
  FishManager::instance->removeListener({*this, &UIFishBuySell::Refresh});
  IptvPanel::onDisabled();
}

void UIFishBuySell::OnClose() {
  UIManager::instance->HidePanel(Name);
}

// --- trade

void UIFishBuySell::OnClickSellAll() {
  // Sells whatever the direction of the panel, and does nothing when no fish is held.
  if (m_fish->weight() > 0) buySell(m_fish->weight(), TypeFishBuySell::Sell);
}

// Whoever has bought what he lacked gets his fish at the price of that moment, if he can pay it by then. A video beside the
// question may have brought enough, so that he needs no money.
void UIFishBuySell::buySell(float count, TypeFishBuySell type) {
  if (type == TypeFishBuySell::Sell) return sell(*m_fish, count);
  // Keeps its own pointer to the fish, so that a late answer to the payment still buys this kind,
  // even if the panel has moved on to another.
  auto tryToBuy = [this, fish = m_fish, count] { return buy(*fish, count); };
  if (tryToBuy()) return;
  PaymentManager::instance->StartBuyItem(
      kRequest, m_payItemID, m_payLess,
      {*this,
       [tryToBuy](bool isPaid, int, int) {
         if (isPaid) tryToBuy();
       }},
      {.isWanted = std::not_fn(tryToBuy)});
}

// Works out the cost anew on each call. When it returns false nothing has changed, so buySell can
// call it again later.
bool UIFishBuySell::buy(const FishConfig& fish, float count) const {
  float cost = float(fish.getCurrentPrice()) * count;
  if (cost >= float(ItemManager::instance->GetItem(m_payItemID)->Count())) return false;
  OstrunLog::Log(fmt::format("buySell: {}", cost));
  fish.weight(fish.weight() + count);
  // The cast drops the fraction: 2.5 at a price of 3 costs 7.5, and 7 are taken.
  ItemManager::instance->AddItem(m_payItemID, -int(cost));
  return true;
}

// Refuses with a tip before anything changes if the weight does not suffice. The income, too,
// loses its fraction.
void UIFishBuySell::sell(const FishConfig& fish, float count) const {
  if (count > fish.weight()) return GameHelper::refuse(m_stringTipSell);
  fish.weight(fish.weight() - count);
  ItemManager::instance->AddItem(m_payItemID, int(float(fish.getCurrentPrice()) * count));
}
