#include "game/enemies/fields/EnemyContainer.h"

#include "engine/scene/Class.h"

const Class EnemyContainer::description = Class::of<EnemyContainer>("EnemyContainer");
