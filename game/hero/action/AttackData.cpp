/*
 * Describes the attack data to the record system, one description for each struct. The structs
 * nest: the whole holds groups, a group holds blows, and a blow holds its keys and the data of its
 * pull.
 */
#include "game/hero/action/AttackData.h"

const Record EnemyAbsorbData::description =
    Record::of<EnemyAbsorbData>("EnemyAbsorbData")
        .FIELDS(EnemyAbsorbData, absorbRect, keyframe, minAbsorbDis, maxAbsorbDis, accelerate);

const Record PlayerAttackData::description =
    Record::of<PlayerAttackData>("PlayerAttackData")
        .FIELDS(PlayerAttackData, keyframe, maxKeyframe, damageMultiple, enemyFlyHeight, enemyFlyGravity,
                enemyDistance, enemyAccelerate, enemyRoll, maxAttackHeight, minAttackDistance,
                maxAttackDistance, freezeTime, smoothShakeId, hurtId, hurtEffectPosId, hurtEffectId);

// `effectName` and `effectDelayTimes` belong together by index; `BlowEffects` takes a missing
// delay as 0.
const Record PlayerAttackDataArray::description =
    Record::of<PlayerAttackDataArray>("PlayerAttackDataArray")
        .FIELDS(PlayerAttackDataArray, lastFrameFreezeTime, delay, time, startSpeed, effectName,
                effectDelayTimes, isEnemyAbsorb, animationSpeedCurveId, enemyAbsorbData, attackData);

const Record PlayerAttackDataConfig::description =
    Record::of<PlayerAttackDataConfig>("PlayerAttackDataConfig")
        .field("attackDataArray", &PlayerAttackDataConfig::attackDataArray);

const Record PlayerAllAttacksData::description =
    Record::of<PlayerAllAttacksData>("PlayerAllAttacksData")
        .field("attackDataCfg", &PlayerAllAttacksData::attackDataCfg);

// This keyframe is a whole number, unlike the normalised times of the blows above.
const Record KeyframeAudioData::description =
    Record::of<KeyframeAudioData>("KeyframeAudioData").FIELDS(KeyframeAudioData, keyframe, audioID);
