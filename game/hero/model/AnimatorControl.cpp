#include "game/hero/model/AnimatorControl.h"

#include "engine/animation/Animator.h"
#include "engine/scene/Class.h"

const Class AnimatorControl::description = Class::of<AnimatorControl>("AnimatorControl");
