/*
 * Describes the records of the enemies on a road, from the parts up to the field that holds them:
 * a field owns waves, and a wave owns enemies. Some fields belong to bosses only and are described
 * with a condition, which is asked of the object itself. The fields that a condition depends on
 * therefore stand before those it governs.
 */
#include "leveldata/records/EnemyData.h"

// Stored as numbers in the order of the enum: 0 for 小怪 and 1 for Boss. `isBoss` depends on this
// value, so a changed order would turn stored enemies into bosses and the reverse.
const Names& names(EnemyType) {
  static const Names table({{"小怪", EnemyType::小怪}, {"Boss", EnemyType::Boss}}, Names::Stored::Numbers);
  return table;
}

const Names& names(ActivityType) {
  static const Names table(
      {{"时间触发", ActivityType::时间触发},
       {"距离触发", ActivityType::距离触发},
       {"场触发", ActivityType::场触发}},
      Names::Stored::Numbers);
  return table;
}

const Record ProtectedNpcControlData::description =
    Record::of<ProtectedNpcControlData, PlacedData>("ProtectedNpcControlData")
        .FIELDS(ProtectedNpcControlData, hp, defend);

const Record BossWeakData::description =
    Record::of<BossWeakData>("BossWeakData").FIELDS(BossWeakData, weakType, lastBloodRate, weakSuccessType);

const Record BossAttackData::description =
    Record::of<BossAttackData>("BossAttackData")
        .FIELDS(BossAttackData, attackType, damage, fireBallCount, lastHp);

// `kMost` is a constant of the type and no field, so it isn't part of the stored data.
const Record EnemyLostItemData::description =
    Record::of<EnemyLostItemData>("EnemyLostItemData")
        .FIELDS(EnemyLostItemData, minLostCount, maxLostCount, lostDiamondCount, lostDiamondRate,
                lostStoneCount, lostStoneRate);

const Record EnemyLostPropData::description =
    Record::of<EnemyLostPropData>("EnemyLostPropData").FIELDS(EnemyLostPropData, propID, num, rate);

// `isBoss` looks at `enemyType`, so that field must stay ahead of the four conditional ones: when
// a record is read in this order, the kind is known by then. An ordinary enemy goes without the
// four, and its `hp` and `attack` keep their default of 0.
const Record EnemyControlData::description =
    Record::of<EnemyControlData, PlacedData>("EnemyControlData")
        .FIELDS(EnemyControlData, enemyType, enemyID, actionID)
        .fieldIf(&EnemyControlData::isBoss, "hp", &EnemyControlData::hp)
        .fieldIf(&EnemyControlData::isBoss, "attack", &EnemyControlData::attack)
        .fieldIf(&EnemyControlData::isBoss, "bossWeakLastBlood", &EnemyControlData::bossWeakLastBlood)
        .fieldIf(&EnemyControlData::isBoss, "bossAttackData", &EnemyControlData::bossAttackData)
        .FIELDS(EnemyControlData, activeType, activeTime, activeDistance, isScreenMode, screenPosX,
                activeDelay, isKeyEnemy, isActiveEnemy, lastHpRate, activeEnemyIndex, openIndependentCamera,
                independentCameraID, hasEndSkillMust, lostItemData, lostPropData, obstacleMoveComponent);

// Holds its enemies by value in a list whose order matters, because `activeEnemyIndex` of an enemy
// counts places in it from 1.
const Record EnemyContainerData::description =
    Record::of<EnemyContainerData, PlacedData>("EnemyContainerData")
        .FIELDS(EnemyContainerData, containerID, interval, enemys);

// The condition here is a plain field, not a method as for an enemy. `isBossRange` comes before
// the four poses at the sides that depend on it; without it they keep their defaults.
const Record EnemyFieldData::description =
    Record::of<EnemyFieldData, PlacedData>("EnemyFieldData")
        .FIELDS(EnemyFieldData, startPos, startRot, endPos, endRot, isBossRange)
        .fieldIf(&EnemyFieldData::isBossRange, "bossLeftPos", &EnemyFieldData::bossLeftPos)
        .fieldIf(&EnemyFieldData::isBossRange, "bossLeftRot", &EnemyFieldData::bossLeftRot)
        .fieldIf(&EnemyFieldData::isBossRange, "bossRightPos", &EnemyFieldData::bossRightPos)
        .fieldIf(&EnemyFieldData::isBossRange, "bossRightRot", &EnemyFieldData::bossRightRot)
        .FIELDS(EnemyFieldData, isLimitCount, enemyWaves, protectedNpcControl);
