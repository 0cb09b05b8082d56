// The sum of several rows of bonuses.
#pragma once

#include "ui/gear/bonuses/AdditionItem.h"

struct AdditionCount {
  BonusSum propTime, propCDTime;
  BonusSum skillCDTime, skillDurationTime;
  std::vector<std::string> listSkillSpecial;  // for single skills
  BonusSum scoreAdd, coinAdd;
  BonusSum dropAdd, dropProbalityAdd;
  BonusSum bossAdd, rewardAdd;
  BonusSum letteryAdd, privilegeAdd, resurrectionAdd;
  BonusSum hitAdd;
  BonusSum critAdd;  // only its rate counts
  BonusSum attack, attackDistance, attackSpeed;
  bool autoShoot = false;
  int luckyAdd = 0;

  float fishCostCoinValue = 0;
  float bulletSpeeds = 0, bulletNumbers = 0, bulletAngles = 0;
  int bulletType = -1, bulletEffect = -1;  // those of the last row that has any
  float bulletInterval = 0, bulletCrazy = 0;

  void add(const AdditionItem& item);
};
