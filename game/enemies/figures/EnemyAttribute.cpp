/*
 * Makes the strength values of an enemy known to the engine by name.
 */
#include "game/enemies/figures/EnemyAttribute.h"

const Record EnemyAttribute::description =
    Record::of<EnemyAttribute>("EnemyAttribute")
        .FIELDS(EnemyAttribute, enemyID, level, hp, attack, stamina, minAngryEnergy, maxAngryEnergy);
