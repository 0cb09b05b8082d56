// A row of the table "HatAttrs". Its bonuses are only shown: a run brings nothing for them.
#pragma once

#include "ui/gear/records/WornRecord.h"

struct HatConfig final : WornRecord {
  static constexpr const char* c_tag = "hat";
  static const Record description;

  HatConfig() {
    propertyInfos = LevelValues<int>(',');
    gradeSprite = "grade_A";
  }
};
