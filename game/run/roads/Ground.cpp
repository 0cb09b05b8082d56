#include "game/run/roads/Ground.h"

#include "engine/scene/Class.h"

const Class Ground::description = Class::of<Ground>("Ground");

void Ground::HideGround() {}
