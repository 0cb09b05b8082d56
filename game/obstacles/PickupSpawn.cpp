/*
 * Registers the pickup with the engine, `spawnID` being its only field.
 */
#include "game/obstacles/PickupSpawn.h"

#include "engine/scene/Class.h"

const Class PickupSpawn::description =
    Class::of<PickupSpawn>("PickupSpawn").field("spawnID", &PickupSpawn::spawnID);
