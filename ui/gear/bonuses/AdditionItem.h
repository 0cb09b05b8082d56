// A row of the table "additionCfg": the bonuses that one level of a role, a ship or a backpack brings.
#pragma once

#include <vector>

#include "engine/base/Record.h"
#include "ui/gear/bonuses/Bonus.h"

struct AdditionItem {
  static const Record description;

  int id = 0;
  Bonus propTime, propCDTime;
  Bonus skillCDTime, skillDurationTime;
  std::string skillDurationTimeSpecial;  // "151,1.5": the skill of item 151 lasts so many seconds longer
  Bonus scoreAdd, coinAdd;
  Bonus dropAdd, dropProbalityAdd;
  int freeItemID = -1;  // given once, when a role or wings reach the level
  Bonus bossAdd;        // damage to bosses
  Bonus rewardAdd;
  Bonus letteryAdd;    // free draws
  Bonus privilegeAdd;  // free retreats
  Bonus resurrectionAdd;
  Bonus weightAdd;  // has no effect
  Bonus hitAdd, critAdd;
  Bonus attack, attackDistance, attackSpeed;
  bool autoShootAdd = false;
  int luckyAdd = 0;
  int fighting = 0;  // its share of a companion's fighting power

  // For fishing: what a shot costs, and how it flies.
  int fishCostCoin = 0;
  float bulletSpeeds = 0, bulletNumbers = 0, bulletAngles = 0;
  int bulletType = -1, bulletEffect = -1;
  float bulletInterval = 0, bulletCrazy = 0;

  std::string desc;                           // "name:value"
  std::vector<std::string> descList() const;  // its parts
};
