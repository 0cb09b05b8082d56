#include "game/run/roads/TrainContainer.h"

#include "engine/scene/Class.h"

const Class TrainContainer::description = Class::of<TrainContainer>("TrainContainer");
