#include "game/hero/action/AttackData.h"

const Record EnemyAbsorbData::description =
    Record::of<EnemyAbsorbData>("EnemyAbsorbData")
        .field("absorbRect", &EnemyAbsorbData::absorbRect)
        .field("keyframe", &EnemyAbsorbData::keyframe)
        .field("minAbsorbDis", &EnemyAbsorbData::minAbsorbDis)
        .field("maxAbsorbDis", &EnemyAbsorbData::maxAbsorbDis)
        .field("accelerate", &EnemyAbsorbData::accelerate);

const Record PlayerAttackData::description =
    Record::of<PlayerAttackData>("PlayerAttackData")
        .field("keyframe", &PlayerAttackData::keyframe)
        .field("maxKeyframe", &PlayerAttackData::maxKeyframe)
        .field("damageMultiple", &PlayerAttackData::damageMultiple)
        .field("enemyFlyHeight", &PlayerAttackData::enemyFlyHeight)
        .field("enemyFlyGravity", &PlayerAttackData::enemyFlyGravity)
        .field("enemyDistance", &PlayerAttackData::enemyDistance)
        .field("enemyAccelerate", &PlayerAttackData::enemyAccelerate)
        .field("enemyRoll", &PlayerAttackData::enemyRoll)
        .field("maxAttackHeight", &PlayerAttackData::maxAttackHeight)
        .field("minAttackDistance", &PlayerAttackData::minAttackDistance)
        .field("maxAttackDistance", &PlayerAttackData::maxAttackDistance)
        .field("freezeTime", &PlayerAttackData::freezeTime)
        .field("smoothShakeId", &PlayerAttackData::smoothShakeId)
        .field("hurtId", &PlayerAttackData::hurtId)
        .field("hurtEffectPosId", &PlayerAttackData::hurtEffectPosId)
        .field("hurtEffectId", &PlayerAttackData::hurtEffectId);

const Record PlayerAttackDataArray::description =
    Record::of<PlayerAttackDataArray>("PlayerAttackDataArray")
        .field("lastFrameFreezeTime", &PlayerAttackDataArray::lastFrameFreezeTime)
        .field("delay", &PlayerAttackDataArray::delay)
        .field("time", &PlayerAttackDataArray::time)
        .field("startSpeed", &PlayerAttackDataArray::startSpeed)
        .field("effectName", &PlayerAttackDataArray::effectName)
        .field("effectDelayTimes", &PlayerAttackDataArray::effectDelayTimes)
        .field("isEnemyAbsorb", &PlayerAttackDataArray::isEnemyAbsorb)
        .field("animationSpeedCurveId", &PlayerAttackDataArray::animationSpeedCurveId)
        .field("enemyAbsorbData", &PlayerAttackDataArray::enemyAbsorbData)
        .field("attackData", &PlayerAttackDataArray::attackData);

const Record PlayerAttackDataConfig::description =
    Record::of<PlayerAttackDataConfig>("PlayerAttackDataConfig")
        .field("attackDataArray", &PlayerAttackDataConfig::attackDataArray);

const Record PlayerAllAttacksData::description =
    Record::of<PlayerAllAttacksData>("PlayerAllAttacksData")
        .field("attackDataCfg", &PlayerAllAttacksData::attackDataCfg);

const Record KeyframeAudioData::description =
    Record::of<KeyframeAudioData>("KeyframeAudioData")
        .field("keyframe", &KeyframeAudioData::keyframe)
        .field("audioID", &KeyframeAudioData::audioID);
