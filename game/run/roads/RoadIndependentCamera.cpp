#include "game/run/roads/RoadIndependentCamera.h"

#include "engine/scene/Class.h"

const Class RoadIndependentCamera::description = Class::of<RoadIndependentCamera>("RoadIndependentCamera");
