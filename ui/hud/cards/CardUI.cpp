/*
 * Runs the table of cards from the first tap to the closing of the panel. A tap draws a card and
 * binds the others, the turn gives the reward, and when the reward panel closes the rest are
 * revealed. Only then does the button appear that collects what is left for a price.
 * `animationCount` keeps taps out while a card turns, `getItems` keeps a card from being collected
 * twice, and `canBack` together with the close button decides whether the panel may close.
 */
#include "ui/hud/cards/CardUI.h"

#include "core/data/GameDataManager.h"
#include "core/tables/LevelValues.h"
#include "core/text/StringUtil.h"
#include "services/logs/LogSender.h"
#include "services/payment/Charge.h"
#include "services/prices/PayConfigManager.h"
#include "services/server/ServerData.h"
#include "ui/gear/records/Progression.h"
#include "ui/hud/cards/CardItemUI.h"
#include "ui/hud/cards/CardManager.h"
#include "ui/hud/cards/LevelOverRewardUI.h"
#include "ui/hud/results/UIGameResult.h"
#include "ui/shell/dialogs/UIUniversalView.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shop/pay/PayFlow.h"
#include "ui/shop/vip/VIPManager.h"

const Class CardUI::description =
    Class::of<CardUI, IptvPanel>("CardUI")
        .FIELDS(CardUI, cards, rlButton, rlPay, rlVIP, rlFinger, spCurrentyLogo, spVipRewardLogo, labDiamond,
                labButton, labVipRewardPrice, m_labelInfo, m_buttonClose, rlButtonSingle, rlButtonDouble,
                showVipAtEnd)
        .OPERATIONS(CardUI, CollectionAll, OnVIP, Test);

namespace {

constexpr int kAboveAll = 1000;
constexpr int kMostRewards = 10;   // then the panel closes by itself
constexpr int kUsualPrice = 50;    // diamonds
constexpr int kCollectAll = 3002;  // the item that stands for it in logs
constexpr int kLogOfCards = 14;
constexpr const char* kPriceKey = "cardCollection";

// With as many coins or diamonds as money buys when they do not suffice.
std::shared_ptr<PayConfigItem> toPay(const Item& cost) {
  auto price = std::make_shared<PayConfigItem>();
  bool isCoin = cost.itemId == ItemID::Coin;
  (isCoin ? price->priceInCoin : price->priceInDiamond) = cost.Count();
  price->priceInLess = isCoin ? 10000 : 70;
  return price;
}

// The server's price, or the usual one when it cannot be paid in the game's own money.
std::shared_ptr<Item> priceOfAll() {
  LevelValues<int> text(ServerData::GetStringParam(kPriceKey, ""), '_', -1);
  // A currency other than coins or diamonds, or a count below 0, drops both values, so a bad
  // currency never keeps its count. A count of 0 is valid and makes the collection free.
  int item = text.exact(1), count = text.exact(2);
  bool isGood = (item == ItemID::Coin || item == ItemID::Diamond) && count >= 0;
  if (!isGood) item = ItemID::Diamond, count = kUsualPrice;
  // In the first level of this mode the price is 0 whatever the server says, and `showPrice` then
  // offers the rest for free.
  bool isFirstLevel = GameDataManager::getVali(G_DataType::Game_Level) == 1 &&
                      GameDataManager::getVali(G_DataType::Game_Mode) == int(GameModel::冒险模式);
  return ItemManager::instance->CloneItem(item, isFirstLevel ? 0 : count);
}

}  // namespace

void CardUI::Show(int depth) {
  // The panel has to be shown before `instance` is used, since `onCreated` sets it. A negative
  // depth puts the panel 1000 above the top one, so a top of 2000 gives 3000; a depth of 0 is
  // taken as it is.
  UIManager::instance->ShowPanel(Name, depth < 0 ? UIManager::instance->GetTopPanelZ() + kAboveAll : depth);
  instance->RefreshPage();
}

// --- the table is laid

void CardUI::RefreshPage() {
  animationCount = addCount = 0;
  getItems.clear();
  canBack = CardManager::instance->items().empty();  // else he turns one first
  m_labelInfo->object().setActive(true);
  showPrice();
  // Without a word from the server, the last card is the VIP's.
  mType = CardType(ServerSwitches::GetRewardShowType(int(CardType::最后一张VIP)));
  for (const Ref<CardItemUI>& card : cards) {
    // In this mode no card is kept for VIPs; they get a reward of their own beside the cards
    // instead.
    if (mType == CardType::全部普通) card->isVipItem = false;
    card->Reset();
  }
  TryShowVip();
  focusOn(buttonList.front()->object());
}

void CardUI::showPrice() {
  mCost = priceOfAll();
  // One flag drives the price tag, the button, its words and the finger, so that they agree.
  // `finishReveal` looks at the same count to choose the focus.
  bool isFree = mCost->Count() == 0;
  rlPay->setActive(!isFree);
  rlButton->get<Button>()->isFree = isFree;
  GameHelper::SetSpriteCustom(*spCurrentyLogo, mCost->spriteName);
  labDiamond->setText(fmt::format("x{}", mCost->Count()));
  labButton->setText(isFree ? "免费领取" : "全部领取");
  rlFinger->setActive(isFree || ServerSwitches::isShowFinger());
}

void CardUI::TryShowVip() {
  bool isApart = mType == CardType::全部普通;
  rlVIP->setActive(isApart);
  rlButton->setLocalPosition(isApart ? rlButtonDouble : rlButtonSingle);
  // The button stays hidden until `finishReveal`, when the player can see what he would buy.
  rlButton->setActive(false);
  m_buttonClose->object().setActive(canBack);
  if (!isApart) return;
  // Set in this mode only, in which `rlVIP` is shown too; `OnVIP` reads it without a check.
  vipRewardItem = ServerSwitches::GetCardVipReward();
  GameHelper::SetSpriteCustom(*spVipRewardLogo, vipRewardItem->spriteName);
  labVipRewardPrice->setText(fmt::format("x{}", vipRewardItem->Count()));
}

// --- a card turns

void CardUI::OnClickItem(CardItemUI& card) {
  // One turn at a time: a second tap in the middle of a turn would draw again and bind new cards
  // to the places that are still covered.
  if (animationCount > 0) return;
  drawFor(card);
  // With an empty table nothing has been drawn, and a card that holds nothing must not turn.
  if (card.bindCard) turn(card);
}

// Decides what lies behind the tapped card only now, by the rates. After a plain card, the covered
// places get other cards, so that the table looks as if they had lain there from the start. With
// the ids 1 to 5, a draw of 2 and an open card 4, the others come from 1, 3 and 5.
void CardUI::drawFor(CardItemUI& card) {
  const CardManager& table = *CardManager::instance;
  auto drawn = table.GetRandomCard();
  if (!drawn) return;
  card.Bind(drawn);
  // A VIP's card is an extra, so the places around it are left for the draw of a plain card.
  if (card.isVipItem) return;
  std::vector<Ref<CardItemUI>> others;
  std::vector<int> shown{drawn->id};
  for (const Ref<CardItemUI>& other : cards)
    if (other->isShowContent)
      shown.push_back(other->bindCard->id);
    else if (other.get() != &card)
      others.push_back(other);
  auto rest = table.GetRandomCard(int(others.size()), shown);
  // `rest` has one card for each place: the table is not empty here, as something was drawn from
  // it, and cards repeat when there are too few.
  for (std::size_t i = 0; i < others.size(); ++i) others[i]->Bind(rest[i]);
}

void CardUI::turn(CardItemUI& card) {
  ++animationCount;
  // Half-way, when the callback hears false, the content is put on the card; the reward waits for
  // the end of the turn.
  card.Show({*this, [this, &card](bool isEnd) { isEnd ? turned(card) : card.ShowContent(true); }});
}

// Whoever has seen his card may switch the device off.
void CardUI::turned(CardItemUI& card) {
  --animationCount;
  canBack = true;
  m_labelInfo->object().setActive(false);
  card.GiveReward(false);
  win(card);
  // The item is already given, so the panel only shows it, and the others turn once that panel has
  // closed. A VIP's card does not start this, and the player can still turn a plain one.
  if (!card.isVipItem) LevelOverRewardUI::ShowGiven({card.bindCard->item}, {*this, &CardUI::reveal});
}

void CardUI::win(CardItemUI& card) {
  getItems.push_back(card);
  LogSender::SendCollectInfo(card.bindCard->item, kLogOfCards);
  // At the tenth reward the panel asks to close, but `OnClose` refuses while the close button is
  // hidden.
  if (++addCount >= kMostRewards) OnClose();
}

// --- the others turn

bool CardUI::isClosedToPlayer(const CardItemUI& card) const {
  return card.isVipItem && !VIPManager::instance->isVip();
}

void CardUI::reveal() {
  // Cards that have been opened stay as they are. One that is closed to the player turns only if
  // `showVipAtEnd` lets him see it.
  for (const Ref<CardItemUI>& card : cards)
    if (!card->isShowContent && (showVipAtEnd || !isClosedToPlayer(*card))) revealOne(*card);
  // Needed when no card is left to turn: then no callback would come to finish the reveal.
  finishReveal();
}

void CardUI::revealOne(CardItemUI& card) {
  ++animationCount;
  card.Show({*this, [this, &card](bool isEnd) {
               if (isEnd) {
                 --animationCount;
                 return;
               }
               // A VIP who has not turned his own card gets it here, with a fresh draw in place of
               // the one that was bound to fill the place. The card has to be bound before its
               // content is shown and its reward given.
               bool isOwn = card.isVipItem && VIPManager::instance->isVip();
               if (isOwn)
                 card.Bind(CardManager::instance->GetRandomCard());  // by the rates, as if he had turned it
               card.ShowContent(isOwn);
               if (isOwn) {
                 card.GiveReward(true);
                 win(card);
               }
               // Each card asks when it is half-way, and the last one to show its content finds
               // the table complete.
               finishReveal();
             }});
}

// Ends the reveal once each card is open or may stay covered. It can be called too early, and then
// does nothing.
void CardUI::finishReveal() {
  bool isDone = std::ranges::all_of(cards, [this](const Ref<CardItemUI>& card) {
    return card->isShowContent || (isClosedToPlayer(*card) && !showVipAtEnd);
  });
  if (!isDone) return;
  canBack = true;
  m_labelInfo->object().setActive(false);
  // With 1 of 3 cards won there is something left to collect; with 3 of 3 the button stays away.
  rlButton->setActive(getItems.size() < cards.size());
  m_buttonClose->object().setActive(true);
  // The remote control must not stay on a card that only VIPs can turn: whoever presses on would buy.
  focusOn(mCost->Count() == 0 && rlButton->isActive() ? *rlButton : m_buttonClose->object());
}

// --- all of them

void CardUI::CollectionAll() {
  auto paid = [this](bool isPaid) {
    if (isPaid) collectNow();
  };
  GameHelper::payMoment(kCollectAll, toPay(*mCost), PayPosCustom::翻牌界面, {*this, paid, false});
}

// Gives what the player has not got yet, after the payment. It does not go through `win`, so the
// log gets one entry for all the items, and the tenth reward does not close the panel before he
// has read the tip.
void CardUI::collectNow() {
  ItemManager::Items given;
  std::string tip;
  for (const Ref<CardItemUI>& card : cards) {
    // Cards he has already won are not given again, and a VIP's card is not part of the sale to
    // others, even if they can see it.
    if (std::ranges::find(getItems, card) != getItems.end() || isClosedToPlayer(*card)) continue;
    card->GiveReward(false);
    card->ShowContent(true);
    getItems.push_back(card);
    ++addCount;
    given.push_back(card->bindCard->item);
    tip += fmt::format("{} x {}\n", given.back()->name, given.back()->Count());
  }
  rlButton->setActive(false);
  // The collecting button is gone, so the focus has to move to one that is still there.
  m_buttonClose->object().setActive(true);
  focusOn(m_buttonClose->object());
  if (given.empty()) return;
  LogSender::SendCollectInfo(given, kLogOfCards);
  UIManager::instance->showAlertTip("获得" + tip);
}

// --- the VIP's own reward

// Before a payment in money he is asked anyway.
void CardUI::askForVIP(const Callback<>& confirmed) {
  auto level = VIPManager::instance->getBuyMessage();
  auto price = level ? PayConfigManager::instance->getPayConfig(level->getPayConfigIDUnlock()) : nullptr;
  // Skips this question if the payment asks for itself. With no message or no price to look at,
  // the question is shown.
  if (price && GameHelper::needsMoney(*price)) return confirmed();
  UIUniversalView::Show(
      {.info = "你当前不是VIP，是否升级为VIP立即获取奖励?",
       .ok = "确 定",
       .cancel = "取 消",
       .callback = {*instance, [confirmed](int answer) {
                      UIUniversalView::Hide();
                      // Any other answer just hides the question, and `confirmed` does not run.
                      if (answer == UIUniversalView::kOK) confirmed();
                    }}});
}

void CardUI::OnVIP() {
  const VIPManager& vip = *VIPManager::instance;
  // Others are asked first, then pay in `buyVIP`, which comes back here. The reward is handed out
  // only on a pass that finds the player to be a VIP.
  if (!vip.isVip()) return askForVIP({*this, &CardUI::buyVIP});
  Charge::give(vipRewardItem->itemId, vipRewardItem->Count());
  UIManager::instance->showAlertTip(fmt::format("获取 {} {}", vipRewardItem->Count(), vipRewardItem->name));
  ++addCount;
  // Hidden after the gift, so that the reward is not taken twice in one showing.
  rlVIP->setActive(false);
}

void CardUI::buyVIP() {
  auto paid = [this](bool isPaid) {
    if (isPaid) OnVIP();
  };
  GameHelper::dealPay(VIPManager::instance->getBuyMessage(), DealReason::Unlock, PayPosCustom::翻牌界面,
                      {*this, paid, false});
}

void CardUI::OnClose() {
  // Both are needed: `canBack` is set as soon as the first card has turned, but the button comes
  // only after the reveal or the collection. Until then a call from the remote or from `win` has
  // no effect.
  if (!canBack || !m_buttonClose->object().isActive()) return;
  UIManager::instance->HidePanel(Name);
  // The result panel may lie underneath and is brought up to date, but only if it exists and is
  // seen.
  if (UIGameResult::instance && UIGameResult::instance->object().isActive())
    UIGameResult::instance->Refresh();
}
