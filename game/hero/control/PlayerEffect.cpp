#include "game/hero/control/PlayerEffect.h"

#include "engine/scene/Class.h"

const Class PlayerEffect::description = Class::of<PlayerEffect>("PlayerEffect");
