#include "game/enemies/fields/EnemyControl.h"

#include "engine/scene/Class.h"

const Class EnemyControl::description = Class::of<EnemyControl>("EnemyControl");
