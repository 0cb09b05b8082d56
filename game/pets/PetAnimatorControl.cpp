/*
 * Registers the pets' animator as a kind of `AnimatorControl`, without fields.
 */
#include "game/pets/PetAnimatorControl.h"

#include "engine/scene/Class.h"

const Class PetAnimatorControl::description =
    Class::of<PetAnimatorControl, AnimatorControl>("PetAnimatorControl");
