#include "game/obstacles/ObstacleContainer.h"

#include "engine/scene/Class.h"
#include "game/obstacles/ObstacleContainerFieldInfo.h"

const Class ObstacleContainer::description = Class::of<ObstacleContainer>("ObstacleContainer");

void ObstacleContainer::Deserialize(const ObstacleContainerFieldInfo& info) {
  info.place(object());
}
