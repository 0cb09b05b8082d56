#include "game/hero/model/PlayerModelController.h"

#include "engine/scene/Class.h"
#include "game/hero/model/PlayerAnimatorControl.h"

const Class PlayerModelController::description = Class::of<PlayerModelController>("PlayerModelController");
