// What earlier versions of the game wrote down about payments.
#pragma once

#include "engine/base/Record.h"

struct PayItem {
  int chargeId = 0;
  float priceCount = 0;
  int successCount = 0, failedCount = 0;
  static const Record description;
};

struct PayInfo {
  std::string curDateStr;
  float priceCount = 0;
  std::vector<PayItem> curDayItems;
  static const Record description;
};
