/*
 * Settles what a shot costs and whether a fish is caught, from the cannon's level and the player's
 * coins. begin comes first, as it sets up the cannon and ends both frenzies. Coins are read anew
 * for each decision, so nothing here goes stale.
 */
#include "ui/events/fish/FishingRules.h"

#include "core/data/GameDataManager.h"
#include "engine/base/Random.h"
#include "ui/events/fish/FishConfig.h"
#include "ui/gear/ships/ShipConfig.h"

namespace {

int coins() {
  return GameDataManager::getVali(G_DataType::Coin_Collection);
}

}  // namespace

void FishingRules::begin() {
  cannon.init();
  isCrazy = isGolden = false;
}

void FishingRules::onUpgraded(int item) {
  if (!cannon.ship()) return;  // no contest has begun
  cannon.countBonuses();
  // A stronger ship puts the cannon at its new top level; other upgrades just have their bonuses
  // counted.
  if (item == cannon.ship()->itemID) cannon.setLevel(cannon.shipLevel());
}

// --- the cannon

bool FishingRules::raiseCannon() {
  if (cannon.level() >= cannon.shipLevel()) return false;
  cannon.setLevel(cannon.level() + 1);
  return true;
}
void FishingRules::lowerCannon() {
  if (cannon.level() > cannon.lowest()) cannon.setLevel(cannon.level() - 1);
}
void FishingRules::lowerCannonToCoins() {
  if (!isFree()) cannon.lowerTo(coins());
}

// --- a shot

bool FishingRules::canPay() const {
  // Asks for the lowest level, since the cannon can still be lowered to it.
  return coins() >= cannon.priceAt(cannon.lowest());
}

bool FishingRules::payShot() {
  if (isFree()) return true;
  if (coins() < cannon.price()) return false;
  GameDataManager::addVal(G_DataType::Coin_Collection, -cannon.price());
  return true;
}

bool FishingRules::drawCatch(const FishConfig& fish) const {
  // The bonus is added, not multiplied: 0.95 and 0.1 make 1.05, a sure catch.
  float chance = fish.getProbalityByShipLevel(cannon.level()) + cannon.values().hitAdd.rate;
  return Random::range(0.0f, 1.0f) <= chance;
}

bool FishingRules::drawHint(int coins) const {
  constexpr std::pair<int, float> kChances[] = {{200, 0.8f}, {100, 0.75f}, {50, 0.6f}, {20, 0.5f}, {5, 0.3f}};
  if (cannon.isShipAtTop()) return false;
  // The rows fall, so the first match is the highest: 120 coins take the row of 100, and fewer
  // than 5 find none.
  auto row = std::ranges::find_if(kChances, [coins](const auto& row) { return coins >= row.first; });
  return row != std::end(kChances) && Random::range(0.0f, 1.0f) < row->second;
}
