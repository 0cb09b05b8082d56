// A row of the table "skillConfig": a skill of a role or a pet.
#pragma once

#include "ui/gear/records/UpgradableRecord.h"

struct SkillConfig final : UpgradableRecord {
  static const Record description;

  int skillID = 0;
  int skillType = 0;        // what the hero does; see `SkillManage`
  int roleUnLockLevel = 0;  // a role of that level has it for nothing
  std::string skillName;

  // By level. Times are seconds.
  LevelValues<float> cdTimeStr, durationStr, distanceStr;
  LevelValues<int> countStr;
  LevelValues<int> attackValues;
  LevelValues<int> attackValuesUI{',', -1};  // what panels show
  LevelValues<float> critValue, critMultipleValue;

  // Sprites.
  std::string normalSkillName = "grade_B", highSkillName = "grade_C";  // while it is locked, and later
  std::string gameSkillSprite, gameSkillIcon;                          // on the banner of a run
  int gameTypeUI = 0;                                                  // which banner
  std::string gradeSpriteName, desc;

  int getAttackDataByLevel(int level) const { return attackValues.nearest(level); }
  float getCDTimeDataByLevel(int level) const { return cdTimeStr.nearest(level); }
  int getAttackUIDataByLevel(int level) const { return attackValuesUI.exact(level); }
  int getFightingValueDataByLevel(int level) const override;

  // On the player's level.
  float hurtValue() const;
  float cdTime() const;
  float crit() const;
  float critMultiple() const;
  bool isMaxLevel() const;

  void dealSuccess(DealReason reason, int toLevel) override;

 protected:
  std::string name() const override { return skillName; }
};
