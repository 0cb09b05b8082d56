// What something costs: a row of the price tables. It can be paid in whichever of these is not 0.
#pragma once

#include "engine/base/Record.h"

struct PayConfigItem {
  int id = 0;
  std::string desc = "desc";
  int priceInCoin = 0;
  int priceInDiamond = 0;
  float priceInMoney = 0;   // real money
  int buyInFragmentId = 0;  // the fragments that can pay instead
  int priceInFragment = 0;  // how many of them
  int priceInLess = 0;
  static const Record description;
};
