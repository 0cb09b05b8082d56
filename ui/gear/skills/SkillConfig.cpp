#include "ui/gear/skills/SkillConfig.h"

#include "core/items/Item.h"
#include "ui/audio/MusicManager.h"
#include "ui/flow/DataController.h"
#include "ui/gear/records/Progression.h"

const Record SkillConfig::description =
    Record::of<SkillConfig>("SkillConfig")
        .field("skillID", &SkillConfig::skillID)
        .field("itemID", &SkillConfig::itemID)
        .field("unlockPayConfigId", &SkillConfig::unlockPayConfigId)
        .field("quickUpgradePayConfigId", &SkillConfig::quickUpgradePayConfigId)
        .field("minLevel", &SkillConfig::minLevel)
        .field("maxLevel", &SkillConfig::maxLevel)
        .field("skillType", &SkillConfig::skillType)
        .field("skillName", &SkillConfig::skillName)
        .field("normalSkillName", &SkillConfig::normalSkillName)
        .field("highSkillName", &SkillConfig::highSkillName)
        .field("roleUnLockLevel", &SkillConfig::roleUnLockLevel)
        .field("cdTimeStr", &SkillConfig::cdTimeStr)
        .field("durationStr", &SkillConfig::durationStr)
        .field("countStr", &SkillConfig::countStr)
        .field("distanceStr", &SkillConfig::distanceStr)
        .field("attackValues", &SkillConfig::attackValues)
        .field("desc", &SkillConfig::desc)
        .field("upgradePayConfigIDs", &SkillConfig::upgradePayConfigIDs)
        .field("gameSkillSprite", &SkillConfig::gameSkillSprite)
        .field("gameSkillIcon", &SkillConfig::gameSkillIcon)
        .field("gameTypeUI", &SkillConfig::gameTypeUI)
        .field("gradeSpriteName", &SkillConfig::gradeSpriteName)
        .field("attackValuesUI", &SkillConfig::attackValuesUI)
        .field("critValue", &SkillConfig::critValue)
        .field("critMultipleValue", &SkillConfig::critMultipleValue);

int SkillConfig::getFightingValueDataByLevel(int level) const {
  return DataController::CalculatePowerAddition(0, getAttackDataByLevel(level), 0);
}

float SkillConfig::hurtValue() const {
  return float(getAttackDataByLevel(GameHelper::getLevel(*this)));
}
float SkillConfig::cdTime() const {
  return getCDTimeDataByLevel(GameHelper::getLevel(*this));
}
float SkillConfig::crit() const {
  return critValue.nearest(GameHelper::getLevel(*this));
}
float SkillConfig::critMultiple() const {
  return critMultipleValue.nearest(GameHelper::getLevel(*this));
}
bool SkillConfig::isMaxLevel() const {
  return Iitem()->Level() >= maxLevel;
}

void SkillConfig::dealSuccess(DealReason reason, int toLevel) {
  MusicManager::PlaySkillUpgrade(skillID);
  if (reason == DealReason::QuickUpgrade) tell("恭喜您一键升级成功 " + skillName);
  UpgradableRecord::dealSuccess(reason, toLevel);
}
