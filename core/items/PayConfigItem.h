// A row of the price tables. Each price that is not 0 is one way to pay.
#pragma once

#include "engine/base/Record.h"

struct PayConfigItem {
  int id = 0;
  std::string desc = "desc";
  int priceInCoin = 0;
  int priceInDiamond = 0;
  float priceInMoney = 0;    // real money
  int buyInFragmentId = -1;  // the item whose fragments can pay; below 1: none
  int priceInFragment = 0;   // in those fragments
  int priceInLess = 0;
  static const Record description;
};
