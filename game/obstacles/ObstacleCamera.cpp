#include "game/obstacles/ObstacleCamera.h"

#include "engine/scene/Class.h"

const Class ObstacleCamera::description = Class::of<ObstacleCamera>("ObstacleCamera");
