/*
 * Compares a ship's bonuses on this level and the next, and sells the step between them. Show()
 * hands over the ship, Refresh() fills the texts from it, and buy() picks the purse: the contest's
 * own coins for an upgrade during a contest, the usual way of GearPanel otherwise.
 */
#include "ui/gear/ships/UIShipUpgrade.h"

#include "core/data/GameDataManager.h"
#include "engine/ui/Text.h"
#include "services/logs/LogSender.h"
#include "services/prices/PayConfigManager.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/ships/ShipConfig.h"
#include "ui/gear/ships/ShipTexts.h"
#include "ui/hud/contest/CoinPack.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/pay/PayFlow.h"

const Class UIShipUpgrade::description =
    Class::of<UIShipUpgrade, GearPanel>("UIShipUpgrade")
        .field("m_listTextProperty", &UIShipUpgrade::m_listTextProperty);

namespace {

constexpr int kProperties = 4;

bool isContest() {
  return GameDataManager::GetCurrentGameMode() == GameModel::捕鱼模式;
}

}  // namespace

// The ship and the callback are set between preparing and showing, so the panel already has its
// ship when it appears.
void UIShipUpgrade::Show(std::shared_ptr<ShipConfig> ship, Callback<> closed) {
  UIManager::instance->PrefarePanel(Name);
  auto panel = UIManager::instance->GetPanel(Name)->get<UIShipUpgrade>();
  panel->m_shipConfig = std::move(ship);
  panel->m_callBack = std::move(closed);
  UIManager::instance->ShowPanel(Name);
}

GearPanel::Thing UIShipUpgrade::thing() const {
  return m_shipConfig;
}

void UIShipUpgrade::Refresh(bool isModel) {
  GearPanel::Refresh(isModel);
  if (!m_shipConfig) return;
  int level = GameHelper::getLevel(*m_shipConfig);
  bool isMax = GameHelper::isMaxLevel(*m_shipConfig);
  for (int i = 0; i < int(m_listTextProperty.size()); ++i) {
    // Text 5 is bonus 1 of the next level, as 5 % 4 = 1 and isNext adds 1 to the level. On the
    // highest level the second half is hidden.
    bool isNext = i >= kProperties;
    m_listTextProperty[i]->object().setActive(!isNext || !isMax);
    m_listTextProperty[i]->setText(ShipTexts::of(*m_shipConfig, level + isNext, i % kProperties));
  }
}

void UIShipUpgrade::buy(const Thing& thing, DealReason reason) {
  if (isContest() && reason == DealReason::Upgrade)
    payWithCatch();
  else
    GearPanel::buy(thing, reason);
}

// During a contest the player's coins are in its own count.
void UIShipUpgrade::payWithCatch(int seen) {
  // Checked on each call, because payWithCatch runs again after a coin pack is bought, and the
  // ship may have changed by then.
  if (!m_shipConfig->isGet() || GameHelper::isMaxLevel(*m_shipConfig)) return;
  int level = GameHelper::getLevel(*m_shipConfig);
  // The price belongs to the level that is left: going from 3 to 4 costs what level 3 names. A
  // missing price or one below 1 sells nothing.
  auto price = PayConfigManager::instance->getPayConfig(m_shipConfig->getPayConfigIDUpgradeByLevel(level));
  if (!price || price->priceInCoin < 1) return;
  int cost = price->priceInCoin;
  // If he agreed to 300 and the step now costs 400, he is told of the new price and nothing is
  // spent.
  if (seen > 0 && cost != seen) return GameHelper::ShowNewPrice();
  // Having exactly the cost is enough. With less, a pack is offered, and once paid the upgrade is
  // tried again with the cost he saw.
  if (GameDataManager::getVali(G_DataType::Coin_Collection) < cost)
    return CoinPack::buyForContest(*this, m_payPos, price->priceInLess, [this, cost](bool isPaid) {
      if (isPaid) payWithCatch(cost);
    });
  LogSender::SaveIntentPayInfo(
      PayReason::Unlock_Level, m_shipConfig->itemID, level + 1, CoinPack::kInContest, m_payPos, "");
  CoinPack::spend(cost);
  m_shipConfig->dealSuccess(DealReason::Upgrade, level + 1);
}
