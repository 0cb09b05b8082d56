#include "game/enemies/figures/HPBarCtrl.h"

#include "engine/scene/Class.h"

const Class HPBarCtrl::description = Class::of<HPBarCtrl>("HPBarCtrl");
