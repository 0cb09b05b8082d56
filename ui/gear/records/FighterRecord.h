// What a fighter is made of: the role, his wings and his golden armour. Each adds health, attack and defence.
#pragma once

#include "ui/gear/records/UpgradableRecord.h"

struct FighterRecord : UpgradableRecord, ICommonPay {
  static const Record description;

  LevelValues<int> bloodValue{',', -1}, attackValues{',', -1}, defenseValues{',', -1};
  int bloodMax = 0, attackMax = 0, defenseMax = 0;  // fill the bars on panels

  int showIndex = 0;  // the place of the role, from 1 on; wings and armour have that of their role
  std::string gradeSpriteName, desc;

  int getBloodDataByLevel(int level) const { return bloodValue.nearest(level); }
  int getAttackDataByLevel(int level) const { return attackValues.nearest(level); }
  int getDefenseDataByLevel(int level) const { return defenseValues.nearest(level); }
  int getFightingValueDataByLevel(int level) const override;

  std::string getPropertyInfor(int level, int idx) const override;  // 0 health, 1 attack, 2 defence
  std::string getGradeSpriteName() const override { return gradeSpriteName; }
  int getShowIndex() const override { return showIndex; }
  std::string Desc() const override { return desc; }

  // None of these evolves.
  int getEvolutionMaxLevel() const override { return 0; }
  int getSuperEvolutionMaxLevel() const override { return 0; }
  int getPayConfigIDEvolution() const override { return 0; }
  int getPayConfigIDSuperEvolution() const override { return 0; }

 protected:
  void addFreeItem(int level) const;  // comes with the bonus of that level, once
};
