/*
 * Lists the fields of the level's enemy settings under their class name.
 */
#include "game/enemies/figures/EnemyLevelConfig.h"

#include "engine/scene/Class.h"

const Class EnemyLevelConfig::description =
    Class::of<EnemyLevelConfig>("EnemyLevelConfig")
        .FIELDS(EnemyLevelConfig, enemyNames, enemyAttributes, strikers);
