#include "game/hero/control/ShipsControl.h"

#include "engine/scene/Class.h"
#include "game/hero/control/Healthy.h"

const Class ShipsControl::description = Class::of<ShipsControl>("ShipsControl");
