/*
 * Registers the pet component under the name that scenes use.
 */
#include "game/skills/PetControl.h"

#include "engine/scene/Class.h"

const Class PetControl::description = Class::of<PetControl>("PetControl");
