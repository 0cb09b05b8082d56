// How a role can be dressed. The one that he wears from the beginning comes with him.
#pragma once

#include "engine/base/Record.h"

struct Skin {
  static const Record description;

  int id = 0, skinIndexForRole = 0, unlockPayItemId = 0;
  std::string gradeSpriteName = "grade_A", smallLogo;
  int skillId = 0, isDefault = 0, additionId = 0;

  void Init() const;
};
