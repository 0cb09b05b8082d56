// All that real money buys, as one record. The tables keep the two lists apart, so nobody fills it.
#pragma once

#include "services/prices/ChargeItem.h"
#include "services/prices/chargeConfig.h"

struct ChargeData {
  std::vector<ChargeItem> chargeItems;
  std::vector<chargeConfig> configs;
};
