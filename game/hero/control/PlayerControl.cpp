#include "game/hero/control/PlayerControl.h"

#include "engine/scene/Class.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/control/ShipsControl.h"
#include "game/hero/model/PlayerModelController.h"

const Class PlayerControl::description = Class::of<PlayerControl>("PlayerControl");
