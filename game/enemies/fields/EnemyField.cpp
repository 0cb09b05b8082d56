#include "game/enemies/fields/EnemyField.h"

#include "engine/scene/Class.h"

const Class EnemyField::description = Class::of<EnemyField>("EnemyField");
