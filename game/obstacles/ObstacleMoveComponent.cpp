#include "game/obstacles/ObstacleMoveComponent.h"

#include "engine/scene/Class.h"

const Class ObstacleMoveComponent::description = Class::of<ObstacleMoveComponent>("ObstacleMoveComponent");
