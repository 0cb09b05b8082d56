// A row of the table "BackpackAttrs".
#pragma once

#include "ui/gear/records/WornRecord.h"

struct BackpackConfig final : WornRecord {
  static constexpr const char* c_tag = "backpack";
  static const Record description;

  BackpackConfig() { upgradePayConfigIDs = LevelValues<int>(',', -1); }
};
