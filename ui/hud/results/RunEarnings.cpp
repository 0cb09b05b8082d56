#include "ui/hud/results/RunEarnings.h"

#include "core/data/DynamicData.h"
#include "core/data/GameDataManager.h"
#include "engine/base/Format.h"
#include "ui/gear/bonuses/AdditionManager.h"

int RunEarnings::coins() {
  return GameDataManager::getVali(G_DataType::Coin_Collection);
}

int RunEarnings::coinsWithBonus() {
  return int(std::floor(AdditionManager::instance->CalcCoinResult(float(coins()))));
}

ItemManager::Items RunEarnings::finds() {
  const ItemManager& items = *ItemManager::instance;
  return {items.CloneItem(ItemID::Coin, coinsWithBonus()),
          items.CloneItem(ItemID::Diamond, GameDataManager::getVali(PickUpType::钻石))};
}

int RunEarnings::boxes() {
  return GameDataManager::getVali(PickUpType::宝箱);
}

int RunEarnings::score() {
  return int(DynamicData::RunScore);
}

int RunEarnings::scoreWithBonus() {
  return int(std::floor(AdditionManager::instance->CalcScoreResult(DynamicData::RunScore)));
}

std::string RunEarnings::time() {
  int s = int(std::floor(DynamicData::RunTime));
  return fillIn("{0:d2}:{1:d2}:{2:d2}", s / 3600, s % 3600 / 60, s % 60);
}
