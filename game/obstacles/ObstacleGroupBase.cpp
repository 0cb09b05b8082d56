/*
 * Gives the engine the class description of ObstacleGroupBase, without any fields.
 */
#include "game/obstacles/ObstacleGroupBase.h"

#include "engine/scene/Class.h"

const Class ObstacleGroupBase::description = Class::of<ObstacleGroupBase>("ObstacleGroupBase");
