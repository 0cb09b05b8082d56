/*
 * Holds a skill's numbers by level and answers for the level the player has reached. The
 * parameterless getters look that level up on each call, so an upgrade shows in the next answer
 * without any refresh.
 */
#include "ui/gear/skills/SkillConfig.h"

#include "core/items/Item.h"
#include "ui/audio/MusicManager.h"
#include "ui/flow/DataController.h"
#include "ui/gear/records/Progression.h"

const Record SkillConfig::description =
    Record::of<SkillConfig>("SkillConfig")
        .FIELDS(SkillConfig, skillID, itemID, unlockPayConfigId, quickUpgradePayConfigId, minLevel, maxLevel,
                skillType, skillName, normalSkillName, highSkillName, roleUnLockLevel, cdTimeStr, durationStr,
                countStr, distanceStr, attackValues, desc, upgradePayConfigIDs, gameSkillSprite,
                gameSkillIcon, gameTypeUI, gradeSpriteName, attackValuesUI, critValue, critMultipleValue);

int SkillConfig::getFightingValueDataByLevel(int level) const {
  // Only the attack adds to the power; the other two terms are 0.
  return DataController::CalculatePowerAddition(0, getAttackDataByLevel(level), 0);
}

float SkillConfig::hurtValue() const {
  // Reads attackValues, which are separate from the attackValuesUI on the panels.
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
  // The message is for a quick upgrade alone, while the sound plays after each deal. The base
  // class then completes it.
  if (reason == DealReason::QuickUpgrade) tell("恭喜您一键升级成功 " + skillName);
  UpgradableRecord::dealSuccess(reason, toLevel);
}
