/*
 * Registers a component whose handlers for pickups and props all have empty bodies, so calls in
 * whatever order store nothing and remove nothing.
 */
#include "game/run/control/LostItemManager.h"

#include "engine/scene/Class.h"

const Class LostItemManager::description = Class::of<LostItemManager>("LostItemManager");

void LostItemManager::AddPickup(PickupSpawn&) {}
void LostItemManager::RemovePickup(PickupSpawn&) {}
void LostItemManager::AddProp(PropSpawn&) {}
void LostItemManager::RemoveProp(PropSpawn&) {}
void LostItemManager::RemoveAllPickup(float) {}
void LostItemManager::RemoveAllPickupImmediate() {}
void LostItemManager::RemoveAllProps() {}
