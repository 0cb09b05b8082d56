#include "game/hero/model/PlayerAnimatorControl.h"

#include "engine/scene/Class.h"

const Class PlayerAnimatorControl::description =
    Class::of<PlayerAnimatorControl, AnimatorControl>("PlayerAnimatorControl");
