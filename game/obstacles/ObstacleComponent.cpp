#include "game/obstacles/ObstacleComponent.h"

#include "engine/scene/Class.h"
#include "game/obstacles/ObstacleComponentFieldInfo.h"

const Class ObstacleComponent::description = Class::of<ObstacleComponent>("ObstacleComponent");

void ObstacleComponent::Deserialize(const ObstacleComponentFieldInfo& info, bool /*isPlaying*/) {
  info.place(object());
}
