// How much health, attack and defence each count for the fighting power.
#pragma once

#include "engine/base/Record.h"

struct FightingAddition {
  static const Record description;

  float bloodAddition = 0, attackAddition = 0, defenseAddition = 0;

  int power(int blood, int attack, int defense) const;
};
