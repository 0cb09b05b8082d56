#include "game/obstacles/ObstacleGroup.h"

#include "engine/scene/Class.h"

const Class ObstacleGroup::description = Class::of<ObstacleGroup, ObstacleGroupBase>("ObstacleGroup");
