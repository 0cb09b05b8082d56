/*
 * Looks up ships and carries the player's coins through a fishing contest. initFishCoin moves them
 * from the player to the start amount and the stored one, UseStartCoins hands the start amount to
 * the run, and UseLastCoins gives the stored amount back.
 */
#include "ui/gear/ships/ShipManager.h"

#include "core/data/GameDataManager.h"
#include "core/events/CoreEvents.h"
#include "core/events/GameEventDispatcher.h"
#include "core/items/ItemManager.h"
#include "ui/events/fish/FishManager.h"

namespace {

Saved<int> lastCoins{"ShipManager_lastCoints_", Store::Scrambled};

}  // namespace

ShipManager::ShipManager()
    : RecordManager("ShipAttr", {"ship__current_itemID", Store::Scrambled, ShipConfig::kFree}) {
  Initialize();
}

void ShipManager::createFile() {
  FileUtil::writeConfigToFile("ShipAttr", std::vector<ShipConfig>(3), false);
}

std::shared_ptr<ShipConfig> ShipManager::sailing() const {
  // The run numbers its ships from 0 on, so 2 is item 1302.
  auto ship = records.find(ShipConfig::kFree + GameDataManager::getVali(G_DataType::Ship_ID));
  return ship ? ship : records.rows().at(0);
}

// --- the coins of a contest

void ShipManager::initFishCoin(PayPosCustom) {
  int coins = ItemManager::instance->GetItem(ItemID::Coin)->Count();
  FishManager::instance->clearFishData();
  setStartCoins(coins);
  ItemManager::instance->UseItemWithoutLog(ItemID::Coin, coins);
}

// A second press finds no more coins, and must not lose those of the first one.
void ShipManager::setStartCoins(int coins) {
  m_startCoins += coins;
  setLastCoins(m_lastCoins() + coins);
}

void ShipManager::UseStartCoins() {
  m_isContest = true;
  isContestPaid = false;
  GameEventDispatcher::addListener<G_CollectionCoinEvent>(&ShipManager::holdBack);
  // The exchange empties the start amount, so a second call adds no coins twice.
  GameDataManager::addVal(G_DataType::Coin_Collection, std::exchange(m_startCoins, 0));
}

void ShipManager::holdBack() {
  // Replaces the stored amount instead of adding to it, because the run's total includes the
  // start: 500 brought along and 20 collected make 520.
  setLastCoins(GameDataManager::getVali(G_DataType::Coin_Collection));
}

// The coins of any other run are left alone.
void ShipManager::UseLastCoins() {
  // The listener goes first, or a coin event during the reset below would store 0 over what the
  // player is to get back.
  GameEventDispatcher::removeListener<G_CollectionCoinEvent>(&ShipManager::holdBack);
  if (std::exchange(m_isContest, false)) GameDataManager::setVal(G_DataType::Coin_Collection, 0);
  m_startCoins = 0;
  int coins = m_lastCoins();
  if (coins <= 0) return;
  // Emptied before the coins are given, so calling again returns nothing. Coins stored by an
  // earlier session come back here too, since the amount doesn't depend on m_isContest.
  setLastCoins(0);
  ItemManager::instance->AddItem(ItemID::Coin, coins);
}

int ShipManager::m_lastCoins() {
  return lastCoins;
}
void ShipManager::setLastCoins(int coins) {
  lastCoins = coins;
}
