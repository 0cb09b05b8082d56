#include "game/enemies/figures/EnemyLevelConfig.h"

#include "engine/scene/Class.h"

const Class EnemyLevelConfig::description =
    Class::of<EnemyLevelConfig>("EnemyLevelConfig")
        .field("enemyNames", &EnemyLevelConfig::enemyNames)
        .field("enemyAttributes", &EnemyLevelConfig::enemyAttributes)
        .field("strikers", &EnemyLevelConfig::strikers);
