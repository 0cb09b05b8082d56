#include "game/enemies/bullets/EnemyBullet.h"

#include "engine/scene/Class.h"

const Class EnemyBullet::description = Class::of<EnemyBullet>("EnemyBullet");
