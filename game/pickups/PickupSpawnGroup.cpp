/*
 * Lays out a group's pickups in the running game and converts them to and from stored positions in
 * an edited scene. `ShowPickup` starts the routine `LayOut`, which takes one pickup per frame from
 * the pool; `HideAll` stops it and gives back what the group still holds. `Serialize` and
 * `Deserialize` work on the children instead of `m_pickupArr`.
 */
#include "game/pickups/PickupSpawnGroup.h"

#include "core/log/OstrunLog.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "game/pickups/PickupSpawn.h"
#include "game/run/loading/SpawnManager.h"

const Class PickupSpawnGroup::description =
    Class::of<PickupSpawnGroup>("PickupSpawnGroup")
        .field("data", &PickupSpawnGroup::data)
        .operation("ShowPickup", &PickupSpawnGroup::ShowPickup);

namespace {

constexpr int kCoin = 1;
constexpr int kNoFruit = -1;

}  // namespace

void PickupSpawnGroup::ShowPickup() {
  // A second call thus starts afresh instead of laying a second row over the first.
  HideAll();
  isSpawned = true;
  m_layingOut.start(*this, &PickupSpawnGroup::LayOut);
}

// One in each frame, so that a long row does not hold up the game.
Routine PickupSpawnGroup::LayOut() {
  bool hasFruit = data.fruitRate > Random::range(0, 100);
  // Fruit indices count from 1 and positions from 0, hence the `- 1`; the `+ 1` lets the draw
  // reach `maxFruitIndex`. An index beyond the row matches no position, so no fruit appears.
  int fruit = hasFruit ? Random::range(data.minFruitIndex, data.maxFruitIndex + 1) - 1 : kNoFruit;
  for (int i = 0; i < std::ssize(data.position); ++i) {
    Ref<Object> pickup = TakePickup(i == fruit);
    // An empty pickup is stored too, so that an index in `m_pickupArr` stays the index of its
    // position.
    m_pickupArr.push_back(pickup);
    if (pickup) {
      pickup->setParent(object(), Pose::KeepLocal);
      pickup->setLocalPosition(data.position[i]);
      pickup->setLocalRotation(Quat::none());
      pickup->setActive(true);
      if (auto spawn = pickup->get<PickupSpawn>()) spawn->Place();
    }
    co_await nextFrame();
  }
}

Ref<Object> PickupSpawnGroup::TakePickup(bool isFruit) const {
  int id = isFruit || data.isAllFruit ? data.spawnID : kCoin;
  Ref<Object> pickup = SpawnManager::instance->GetSpawnObject(SpawnType::收集物, id);
  if (pickup) return pickup;
  if (isFruit)
    OstrunLog::Log("Init Pickup == null 1", 0);
  else
    OstrunLog::Log("Init Pickup == null 2");
  return {};
}

// --- in a scene that is edited. Then `position` has only the places that no pickup shows.

void PickupSpawnGroup::Serialize() {
  data.spawnGroupType == SpawnGroupType::手动 ? ManualSerialize() : SplineSerialize();
}

void PickupSpawnGroup::SplineSerialize() {
  // A child named point means that the curve is shown. The coins must be created while the curve
  // exists; hiding it then destroys the points, so that `ManualSerialize` finds only coins. The
  // old positions are cleared because the new coins replace them.
  if (object().childCount() > 0 && object().child(0).name().starts_with("point")) {
    OstrunLog::Log("CreatePickUp");
    data.position.clear();
    object().send("CreateGolds");
    object().send("HideSplineController");
  }
  ManualSerialize();
}

void PickupSpawnGroup::ManualSerialize() {
  for (const Ref<Object>& pickup : object().children()) {
    // Positions are appended, which keeps those that `Deserialize` could not show.
    data.position.push_back(pickup->localPosition());
    pickup->destroyNow();
  }
}

void PickupSpawnGroup::Deserialize() {
  // Existing children mean that the pickups are already out; going on would double them.
  if (object().childCount() > 0) return;
  for (Vec3 place : std::exchange(data.position, {})) {
    Ref<Object> pickup = SpawnManager::instance->GetSpawnObjectInEdit(
        SpawnType::收集物, data.isAllFruit ? data.spawnID : kCoin);
    if (!pickup) {
      // A place without a pickup goes back into the emptied list, or the next `Serialize` would
      // lose it.
      data.position.push_back(place);
      continue;
    }
    pickup->setParent(object(), Pose::KeepLocal);
    pickup->setLocalPosition(place);
    pickup->setLocalRotation(Quat::none());
  }
}

void PickupSpawnGroup::HidePickup(int id) {
  // The slot is emptied but not removed, so the other indices stay valid. `at` throws for an index
  // that has not been laid out yet.
  Ref<Object> pickup = std::exchange(m_pickupArr.at(id), nullptr);
  // A collected pickup is back in the pool and may serve elsewhere, so only one that is still a
  // child of this group is returned.
  if (pickup && pickup->parent() == &object()) SpawnManager::instance->PutbackSpawnObject(pickup);
}

void PickupSpawnGroup::HideAll() {
  // The routine must stop first, or it would go on adding pickups to the cleared list.
  m_layingOut.stop();
  for (int i = 0; i < std::ssize(m_pickupArr); ++i) HidePickup(i);
  m_pickupArr.clear();
  isSpawned = false;
}
