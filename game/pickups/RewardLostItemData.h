// What a reward box at the end of a level drops.
#pragma once

#include "engine/base/Record.h"

struct RewardPickUpData {
  int pickUpID = 0;
  float rate = 0;  // probability that any of them drops
  int minCount = 0, maxCount = 0;

  static const Record description;
};

struct RewardLostItemData {
  std::vector<RewardPickUpData> pickUpData;

  static const Record description;
};
