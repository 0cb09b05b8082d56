#include "game/hero/control/Healthy.h"

#include "engine/scene/Class.h"

const Class Healthy::description = Class::of<Healthy>("Healthy");
