// A row of the table "equipmentattrs": a weapon. Each role has a line of three, whose levels go on from one to the next.
#pragma once

#include "ui/gear/records/EvolvingRecord.h"

struct EquipmentConfig final : EvolvingRecord {
  static constexpr const char* c_tag = "equipment";
  static const Record description;

  int index = 0;                           // the `showIndex` of its role
  LevelValues<int> attackValues{',', -1};  // from `minLevel` on
  LevelValues<std::string> weaponNames;    // one for each stage
  std::string gradeSprite = "grade_A", smallLogo;
  int attackMax = 0, fightMax = 0;  // fill the bars on panels

  LevelValues<int> upgradeCounts{"1,2,3,4,5"};  // steps until the next level
  LevelValues<int> bulletTypes{"1,2,3,4,5"}, bulletNumbers{"1,2,3,4,5,1,2,3,4,5"};
  int quickEvolutionPayConfigId = 0;
  int maxEvolution = 0;
  std::string propertyInfo;  // lists of bonuses, parted by "#"; see `getPropertyInfo`

  int getAttackDataByLevel(int level) const { return attackValues.nearest(level, minLevel); }
  int getPayConfigIDUpgradeByLevel(int level) const override {
    return upgradePayConfigIDs.nearest(level, minLevel);
  }
  int getPayConfigIDQuickReborn() const override { return quickEvolutionPayConfigId; }
  int getFightingValueDataByLevel(int level) const override;

  int getWeaponStepLv() const { return stage(); }                                          // 1 to 3
  std::string getWeaponNameByStep(int step) const { return weaponNames.exact(step + 1); }  // from 0 on
  int ShowIndex() const { return itemID % 3; }
  int getRebornMaxLevel() const { return maxEvolution; }
  int bulletType() const;  // on the player's level, as the next one
  int bulletNumber() const;
  // A bonus; levels above `maxLevel` have a list of their own.
  int getPropertyInfo(int level, int slot) const;

  void dealSuccess(DealReason reason, int toLevel) override;
  void Init() const override;

  // Weapons say these with their items.
  std::string getPropertyInfor(int, int) const override { return ""; }
  std::string getGradeSpriteName() const override { return gradeSprite; }
  int getShowIndex() const override { return index; }
  std::string Desc() const override { return ""; }

 private:
  void evolve(int stages) const;
};
