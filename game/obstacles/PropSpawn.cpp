/*
 * Registers the prop with the engine, without any fields.
 */
#include "game/obstacles/PropSpawn.h"

#include "engine/scene/Class.h"

const Class PropSpawn::description = Class::of<PropSpawn>("PropSpawn");
