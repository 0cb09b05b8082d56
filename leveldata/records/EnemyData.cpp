#include "leveldata/records/EnemyData.h"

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
        .field("hp", &ProtectedNpcControlData::hp)
        .field("defend", &ProtectedNpcControlData::defend);

const Record BossWeakData::description =
    Record::of<BossWeakData>("BossWeakData")
        .field("weakType", &BossWeakData::weakType)
        .field("lastBloodRate", &BossWeakData::lastBloodRate)
        .field("weakSuccessType", &BossWeakData::weakSuccessType);

const Record BossAttackData::description =
    Record::of<BossAttackData>("BossAttackData")
        .field("attackType", &BossAttackData::attackType)
        .field("damage", &BossAttackData::damage)
        .field("fireBallCount", &BossAttackData::fireBallCount)
        .field("lastHp", &BossAttackData::lastHp);

const Record EnemyLostItemData::description =
    Record::of<EnemyLostItemData>("EnemyLostItemData")
        .field("minLostCount", &EnemyLostItemData::minLostCount)
        .field("maxLostCount", &EnemyLostItemData::maxLostCount)
        .field("lostDiamondCount", &EnemyLostItemData::lostDiamondCount)
        .field("lostDiamondRate", &EnemyLostItemData::lostDiamondRate)
        .field("lostStoneCount", &EnemyLostItemData::lostStoneCount)
        .field("lostStoneRate", &EnemyLostItemData::lostStoneRate);

const Record EnemyLostPropData::description =
    Record::of<EnemyLostPropData>("EnemyLostPropData")
        .field("propID", &EnemyLostPropData::propID)
        .field("num", &EnemyLostPropData::num)
        .field("rate", &EnemyLostPropData::rate);

const Record EnemyControlData::description =
    Record::of<EnemyControlData, PlacedData>("EnemyControlData")
        .field("enemyType", &EnemyControlData::enemyType)
        .field("enemyID", &EnemyControlData::enemyID)
        .field("actionID", &EnemyControlData::actionID)
        .fieldIf(&EnemyControlData::isBoss, "hp", &EnemyControlData::hp)
        .fieldIf(&EnemyControlData::isBoss, "attack", &EnemyControlData::attack)
        .fieldIf(&EnemyControlData::isBoss, "bossWeakLastBlood", &EnemyControlData::bossWeakLastBlood)
        .fieldIf(&EnemyControlData::isBoss, "bossAttackData", &EnemyControlData::bossAttackData)
        .field("activeType", &EnemyControlData::activeType)
        .field("activeTime", &EnemyControlData::activeTime)
        .field("activeDistance", &EnemyControlData::activeDistance)
        .field("isScreenMode", &EnemyControlData::isScreenMode)
        .field("screenPosX", &EnemyControlData::screenPosX)
        .field("activeDelay", &EnemyControlData::activeDelay)
        .field("isKeyEnemy", &EnemyControlData::isKeyEnemy)
        .field("isActiveEnemy", &EnemyControlData::isActiveEnemy)
        .field("lastHpRate", &EnemyControlData::lastHpRate)
        .field("activeEnemyIndex", &EnemyControlData::activeEnemyIndex)
        .field("openIndependentCamera", &EnemyControlData::openIndependentCamera)
        .field("independentCameraID", &EnemyControlData::independentCameraID)
        .field("hasEndSkillMust", &EnemyControlData::hasEndSkillMust)
        .field("lostItemData", &EnemyControlData::lostItemData)
        .field("lostPropData", &EnemyControlData::lostPropData)
        .field("obstacleMoveComponent", &EnemyControlData::obstacleMoveComponent);

const Record EnemyContainerData::description =
    Record::of<EnemyContainerData, PlacedData>("EnemyContainerData")
        .field("containerID", &EnemyContainerData::containerID)
        .field("interval", &EnemyContainerData::interval)
        .field("enemys", &EnemyContainerData::enemys);

const Record EnemyFieldData::description =
    Record::of<EnemyFieldData, PlacedData>("EnemyFieldData")
        .field("startPos", &EnemyFieldData::startPos)
        .field("startRot", &EnemyFieldData::startRot)
        .field("endPos", &EnemyFieldData::endPos)
        .field("endRot", &EnemyFieldData::endRot)
        .field("isBossRange", &EnemyFieldData::isBossRange)
        .fieldIf(&EnemyFieldData::isBossRange, "bossLeftPos", &EnemyFieldData::bossLeftPos)
        .fieldIf(&EnemyFieldData::isBossRange, "bossLeftRot", &EnemyFieldData::bossLeftRot)
        .fieldIf(&EnemyFieldData::isBossRange, "bossRightPos", &EnemyFieldData::bossRightPos)
        .fieldIf(&EnemyFieldData::isBossRange, "bossRightRot", &EnemyFieldData::bossRightRot)
        .field("isLimitCount", &EnemyFieldData::isLimitCount)
        .field("enemyWaves", &EnemyFieldData::enemyWaves)
        .field("protectedNpcControl", &EnemyFieldData::protectedNpcControl);
