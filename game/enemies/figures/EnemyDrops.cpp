/*
 * Draws the props and the items of a dead enemy separately, then gives each of them a place on the
 * ground. The list of items is made longer by the number of props, because props take the first
 * places and the items at those indexes are not dropped.
 */
#include "game/enemies/figures/EnemyDrops.h"

#include "core/toolkit/CommonTools.h"
#include "engine/base/Random.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/control/ShipsControl.h"
#include "game/offers/PropSpawn.h"
#include "game/pickups/PickupSpawn.h"
#include "game/run/loading/SpawnManager.h"

namespace {

constexpr int kCoin = 1, kDiamond = 2, kStone = 3;  // templates of the pickups
constexpr float kMostAngle = 30;                    // degrees

bool falls(float rate) {
  // The comparison is strict, so a rate of 0 never drops anything.
  return Random::range(0.0f, 1.0f) < rate;
}

int dropped(int count) {
  return std::clamp(count, 0, EnemyLostItemData::kMost);
}

RecycledList<int> drawProps(const std::vector<EnemyLostPropData>& table) {
  RecycledList<int> drawn;
  // Each entry is drawn once as a whole: with num 3 it gives three of its prop or none.
  for (const EnemyLostPropData& prop : table)
    if (prop.num > 0 && PropSpawn::isOfUse(prop.propID) && falls(prop.rate))
      drawn.insert(drawn.end(), dropped(prop.num), prop.propID);
  return drawn;
}

RecycledList<int> drawItems(const EnemyLostItemData& table, std::size_t placesForProps) {
  int count = Random::range(dropped(table.minLostCount), dropped(table.maxLostCount) + 1);
  int diamonds = falls(table.lostDiamondRate) ? dropped(table.lostDiamondCount) : 0;
  int stones = falls(table.lostStoneRate) ? dropped(table.lostStoneCount) : 0;
  // Coins fill what diamonds and stones leave over. With count 5, 2 diamonds, 1 stone and 2 props
  // the list has 7 elements, 4 of them coins; 2 go to the props and 5 items fall.
  RecycledList<int> items(std::max(count, diamonds + stones) + placesForProps, kCoin);
  std::fill_n(items.begin(), diamonds, kDiamond);
  std::fill_n(items.begin() + diamonds, stones, kStone);
  return CommonTools::RandomArrayElements(items);
}

void dropItem(int id, Vec3 from, Vec3 to) {
  Ref<Object> object = SpawnManager::instance->GetSpawnObject(SpawnType::收集物, id);
  // Without an object from the pool this place simply stays empty.
  if (!object) return;
  object->setPosition(from);
  object->setRotation(Quat::none());
  object->setActive(true);
  Ref<PickupSpawn> pickup = object->get<PickupSpawn>();
  pickup->InitLostItemAttribute();
  pickup->Init(to, Random::range(-kMostAngle, kMostAngle));
}

}  // namespace

void EnemyDrops::scatter(const EnemyLostItemData& items, const std::vector<EnemyLostPropData>& props,
                         Vec3 from, Vec3 ground) {
  RecycledList<int> drawnProps = drawProps(props), drawnItems = drawItems(items, drawnProps.size());
  RecycledList<Vec3> places = EnemyManager::instance->GetLostCoinTargets(ground, int(drawnItems.size()));
  for (std::size_t i = 0; i < places.size(); ++i)
    if (i < drawnProps.size())
      PropSpawn::Drop(drawnProps[i], from, places[i]);
    else
      dropItem(drawnItems[i], from, places[i]);
}
