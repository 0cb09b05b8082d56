#include "game/enemies/figures/EnemyDrops.h"

#include "core/toolkit/CommonTools.h"
#include "engine/base/Random.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/control/ShipsControl.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/obstacles/PickupSpawn.h"
#include "game/obstacles/PropSpawn.h"
#include "game/run/loading/SpawnManager.h"

namespace {

constexpr int kCoin = 1, kDiamond = 2, kStone = 3;  // templates of the pickups
constexpr int kWeaponProp = 5, kWingProp = 6;       // templates of the props
constexpr int kBestWeapon = 3;
constexpr float kMostAngle = 30;  // degrees

bool falls(float rate) {
  return Random::range(0.0f, 1.0f) < rate;
}

// Who has the best weapon, or wears wings, is not offered any.
bool isOfUse(int prop) {
  if (prop == kWeaponProp) return PlayerControl::instance->shipsContrl->weaponId < kBestWeapon;
  if (prop == kWingProp) return !PlayerControl::instance->characterModelCtrl->CheckWingShow();
  return true;
}

std::vector<int> drawProps(const std::vector<EnemyLostPropData>& table) {
  std::vector<int> drawn;
  for (const EnemyLostPropData& prop : table)
    if (prop.num > 0 && isOfUse(prop.propID) && falls(prop.rate))
      drawn.insert(drawn.end(), prop.num, prop.propID);
  return drawn;
}

std::vector<int> drawItems(const EnemyLostItemData& table, std::size_t placesForProps) {
  int count = Random::range(table.minLostCount, table.maxLostCount + 1);
  int diamonds = falls(table.lostDiamondRate) ? table.lostDiamondCount : 0;
  int stones = falls(table.lostStoneRate) ? table.lostStoneCount : 0;
  std::vector<int> items(std::max(count, diamonds + stones) + placesForProps, kCoin);
  std::fill_n(items.begin(), diamonds, kDiamond);
  std::fill_n(items.begin() + diamonds, stones, kStone);
  return CommonTools::RandomArrayElements(items);
}

Ref<Object> take(SpawnType type, int id, Vec3 from) {
  Ref<Object> object = SpawnManager::instance->GetSpawnObject(type, id);
  if (!object) return {};
  object->setPosition(from);
  object->setRotation(Quat::none());
  object->setActive(true);
  return object;
}

void dropProp(int id, Vec3 from, Vec3 to) {
  Ref<Object> object = take(SpawnType::道具, id, from);
  if (!object) return;
  Ref<PropSpawn> prop = object->get<PropSpawn>();
  prop->Init(to);
  if (id == kWeaponProp) prop->SetWeaponId(PlayerControl::instance->shipsContrl->weaponId + 1);
}

void dropItem(int id, Vec3 from, Vec3 to) {
  Ref<Object> object = take(SpawnType::收集物, id, from);
  if (!object) return;
  Ref<PickupSpawn> pickup = object->get<PickupSpawn>();
  pickup->InitLostItemAttribute();
  pickup->Init(to, Random::range(-kMostAngle, kMostAngle));
}

}  // namespace

void EnemyDrops::scatter(const EnemyLostItemData& items, const std::vector<EnemyLostPropData>& props,
                         Vec3 from, Vec3 ground) {
  std::vector<int> drawnProps = drawProps(props), drawnItems = drawItems(items, drawnProps.size());
  std::vector<Vec3> places = EnemyManager::instance->GetLostCoinTargets(ground, int(drawnItems.size()));
  for (std::size_t i = 0; i < places.size(); ++i)
    i < drawnProps.size()
        ? dropProp(drawnProps[i], from, places[i])
        : dropItem(drawnItems[i], from, places[i]);
}
