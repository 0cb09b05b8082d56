/*
 * Shows ships page by page and leads from the chosen one to buying, upgrading or a contest. The
 * page number is the only record of the choice: ship() looks the config up anew for the texts, the
 * button and the clicks. A contest begins after an ownership check, then the role check of the
 * menu if there is one, and last StartGame, which takes the coins and starts the run. The
 * explaining board works apart from this, with a saved flag of its own.
 */
#include "ui/gear/ships/UIShip.h"

#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "core/saved/Saved.h"
#include "services/facade/SDKPages.h"
#include "services/logs/LogSender.h"
#include "ui/events/fish/FishingRun.h"
#include "ui/events/fish/UIFish.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/ships/ShipTexts.h"
#include "ui/gear/ships/UIShipUpgrade.h"
#include "ui/menu/UIMain.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/pay/UnlockQuestion.h"

const Class UIShip::description =
    Class::of<UIShip, GearPage>("UIShip")
        .FIELDS(UIShip, m_coinCost, m_buttonUnlock, m_stringUnlock, m_stringUpgrade, m_stringUpgradeMax,
                m_listProperty, m_objectDescription, m_objectIconDescirption, m_objectIconShip, m_covered,
                m_intervalIcon)
        .OPERATIONS(UIShip, OnClickUnlockUpgrade, OnClickStarGame, OnClickFish, OnClickOpenUrl,
                    OnClickDescription, OnClickKnow);

namespace {

constexpr int kAbovePage = 1000;

Saved<int> hasRead{"is_ship_first_time_open", Store::Scrambled};

}  // namespace

void UIShip::Show() {
  UIManager::instance->ShowPanel(Name);
}

std::vector<int> UIShip::pages() const {
  return ShipManager::instance->pages();
}

GearPanel::Thing UIShip::thingOn(int page) const {
  return ShipManager::instance->getShipConfigByIndex(page);
}

int UIShip::firstPage() const {
  auto current = ShipManager::instance->getShipConfigByItemID(ShipManager::instance->getCurrentShip());
  return current ? current->index : 1;  // an update can have taken it away
}

std::shared_ptr<ShipConfig> UIShip::ship() const {
  return ShipManager::instance->getShipConfigByIndex(page());
}

void UIShip::onEnabled() {
  GearPage::onEnabled();
  // Only OnClickKnow sets the flag, so a player who leaves without pressing it meets the board
  // again next time.
  explain(hasRead == 0);
}

void UIShip::Refresh(bool isModel) {
  GearPage::Refresh(isModel);
  auto ship = this->ship();
  // A page without a ship leaves the bonus texts and the button as they were.
  if (!ship) return;
  int level = GameHelper::getLevel(*ship);
  ShipTexts::show(m_listProperty, *ship, level);
  // An owned ship has no unlock price, so 0 is passed, along with the levels that are left: level
  // 3 of 10 gives 7. The condition holds the ship itself and so reads its level whenever it is
  // called.
  if (ship->isGet())
    m_buttonUnlock->init(
        0, [ship] { return !GameHelper::isMaxLevel(*ship); }, m_stringUpgrade, m_stringUpgradeMax,
        TypeButtonPay::Unlock, ship->maxLevel - level);
  else
    m_buttonUnlock->init(
        ship->getPayConfigIDUnlock(), [] { return true; }, m_stringUnlock, "");
}

void UIShip::OnClickUnlockUpgrade() {
  OstrunLog::Log("OnClickUnlockUpgrade");
  if (!ship()) return;
  if (ship()->isGet())
    UIShipUpgrade::Show(ship(), {});
  else
    buy(ship(), DealReason::Unlock);
}

// --- the contest

void UIShip::OnClickStarGame() {
  if (!ship()) return;
  if (!ship()->isGet()) return askToBuy();
  // StartGame is handed over as the callback of the role check; without a menu it runs at once.
  if (UIMain::instance)
    UIMain::instance->checkRoleAvailable({*this, &UIShip::StartGame});
  else
    StartGame();
}

void UIShip::askToBuy() {
  UnlockQuestion::ask(
      *this, ship(),
      {.tile = "提 示", .info = "是否购买当前船只\n花费{0}", .ok = "是", .cancel = "否", .depth = kAbovePage},
      m_payPos, {});
}

void UIShip::StartGame() {
  // Stands before the coins are touched, so a second call during a change of scene costs nothing.
  if (WQUIInterface::instance->isChanging()) return;
  // A player with fewer coins starts with what he has: 320 coins against a cost of 500 means that
  // 320 are taken and the contest begins with 320.
  int coins = std::min(m_coinCost, ItemManager::instance->GetItem(ItemID::Coin)->Count());
  ShipManager::instance->setStartCoins(coins);
  LogSender::SaveIntentPayInfo(PayReason::Buy, ItemID::Coin, -1, -1, m_payPos, "");
  ItemManager::instance->UseItem(ItemID::Coin, coins);
  FishingRun::start(ship()->itemID);
}

void UIShip::OnClickFish() {
  OstrunLog::Log("OnClickFish");
  UIFish::Show();
}

void UIShip::OnClickOpenUrl() {
  SDKPages::openOldRank("giftReward", "normal");
}

void UIShip::explain(bool isExplaining) {
  m_objectDescription->setActive(isExplaining);
  m_objectIconShip->setActive(!isExplaining);
  m_covered->setActive(!isExplaining);
}

void UIShip::OnClickDescription() {
  explain(true);
}

void UIShip::OnClickKnow() {
  hasRead = 1;
  Vec3 board = m_objectIconShip->parent()->toLocal(m_objectIconDescirption->position());
  explain(false);
  // The flight ends at the icon's present local position. Started anew halfway, it would take that
  // halfway point for the icon's place and leave it there.
  if (m_flight.isRunning()) return;  // it is on its way there from the last time
  m_flight = Motion::move(*m_objectIconShip, m_objectIconShip->localPosition(), m_intervalIcon).from(board);
}
