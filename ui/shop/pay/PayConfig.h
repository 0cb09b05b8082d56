// A price in whole numbers. Tables have `PayConfigItem`, which also knows fractions of a yuan.
#pragma once

#include "engine/base/Record.h"

struct PayConfig {
  static const Record description;
  int payConfigId = 0;
  int priceInCoin = 0, priceInDiamond = 0, priceInMoney = 0;
  int buyInFragmentId = 0, priceInFragment = 0;
};
