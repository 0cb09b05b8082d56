// The panel of a role's skills. It does not exist yet.
#pragma once

#include "engine/base/Global.h"

struct SkillUI {
  static inline Global<int> skillID;  // the skill that it shows first
};
