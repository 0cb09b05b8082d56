/*
 * Keeps lists of the pickups and props on the road so that they can be cleared together. Thrown
 * pickups enter in `PickupSpawn::Init` and leave in `DestroySelf`; `PickupSpawn::Place` does not
 * add any.
 */
#include "game/pickups/LostItemManager.h"

#include "engine/scene/Class.h"
#include "game/hero/control/PlayerControl.h"
#include "game/offers/PropSpawn.h"
#include "game/pickups/PickupSpawn.h"

const Class LostItemManager::description =
    Class::of<LostItemManager>("LostItemManager").FIELDS(LostItemManager, autoPickupTime, autoPickupInterval);

void LostItemManager::AddPickup(PickupSpawn& pickup) {
  pickupList.add(pickup);
}
void LostItemManager::RemovePickup(PickupSpawn& pickup) {
  pickupList.remove(pickup);
}
void LostItemManager::AddProp(PropSpawn& prop) {
  propList.add(prop);
}
void LostItemManager::RemoveProp(PropSpawn& prop) {
  propList.remove(prop);
}

void LostItemManager::RemoveAllPickup(float interval) {
  float heroZ = PlayerControl::instance->trans->position().z;
  // Sorting needs a list of its own; `pickupList` keeps its order.
  std::vector<PickupSpawn*> lying;
  for (PickupSpawn& pickup : pickupList) lying.push_back(&pickup);
  std::ranges::sort(lying, std::greater(), [heroZ](const PickupSpawn* pickup) {
    return std::abs(pickup->object().position().z - heroZ);
  });
  float delay = 0;
  // This only sets countdowns, which run down in `PickupSpawn::onFrame`. With an interval of 0.1,
  // the farthest gets 0, the next 0.1, then 0.2. `exchange` hands out the old delay while it
  // raises it.
  for (PickupSpawn* pickup : lying) pickup->AutoPickup(std::exchange(delay, delay + interval));
}

void LostItemManager::RemoveAllPickupImmediate() {
  // False leaves out only the sign on the HUD; coins and diamonds are still added to the totals.
  for (PickupSpawn& pickup : pickupList) pickup.DestroySelf(false);
  pickupList.clear();
}

void LostItemManager::RemoveAllProps() {
  for (PropSpawn& prop : propList) prop.PutAway();
}
