// A row of the table "petConfig": a pet that fights beside the hero. It has a skill, which grows with it.
#pragma once

#include "ui/gear/records/EvolvingRecord.h"

struct PetAnimalConfigs final : EvolvingRecord {
  static const Record description;

  int showIndex = 0;  // its place on the panel, from 1 on
  int skillID = 0;

  LevelValues<int> attackValues{',', -1}, skillPower{',', -1}, fightingValue{',', -1};
  LevelValues<float> attackSpeed{',', -1};  // seconds from one attack to the next

  // Fill the bars on panels.
  int attackMax = 10000, skillPowerMax = 10000;
  float attackSpeedMax = 0.5f;

  std::string gradeSpriteName, petIcon, desc;

  LevelValues<int> quickUpgradePayConfigIdList;  // prices: evolution, super evolution, quick upgrade

  int getAttackDataByLevel(int level) const { return attackValues.nearest(level); }
  float getAttackSpeedDataByLevel(int level) const { return attackSpeed.nearest(level); }
  int getSkillPowerDataByLevel(int level) const { return skillPower.nearest(level); }
  int getFightingValueDataByLevel(int level) const override { return fightingValue.nearest(level); }

  // Panels show a speed, which is 100 for one attack in each second.
  float getAttackSpeedShowByLevel(int level) const;
  int AttackSpeedMax() const;

  int getPetEvolutionStep() const { return stage(); }  // 1 to 3
  int getTolevel() const;                              // where a quick upgrade ends

  int getQuickUpgradePayConfigID(int i) const { return quickUpgradePayConfigIdList.exact(i + 1); }
  int getPayConfigIDEvolution() const override { return getQuickUpgradePayConfigID(0); }
  int getPayConfigIDSuperEvolution() const override { return getQuickUpgradePayConfigID(1); }
  int getPayConfigIDQuickUpgrade() const override { return getQuickUpgradePayConfigID(2); }

  std::string getPropertyInfor(int level, int idx) const override;  // attack, speed, skill, fighting value
  std::string getGradeSpriteName() const override { return gradeSpriteName; }
  int getShowIndex() const override { return showIndex; }
  std::string Desc() const override { return desc; }

  void dealSuccess(DealReason reason, int toLevel) override;
  void Init() const override;
};
