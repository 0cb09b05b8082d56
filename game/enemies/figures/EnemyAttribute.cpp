#include "game/enemies/figures/EnemyAttribute.h"

const Record EnemyAttribute::description =
    Record::of<EnemyAttribute>("EnemyAttribute")
        .field("enemyID", &EnemyAttribute::enemyID)
        .field("level", &EnemyAttribute::level)
        .field("hp", &EnemyAttribute::hp)
        .field("attack", &EnemyAttribute::attack)
        .field("stamina", &EnemyAttribute::stamina)
        .field("minAngryEnergy", &EnemyAttribute::minAngryEnergy)
        .field("maxAngryEnergy", &EnemyAttribute::maxAngryEnergy);
