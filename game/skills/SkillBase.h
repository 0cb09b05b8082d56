// A skill that runs. There are none yet.
#pragma once

#include "engine/scene/Component.h"

class SkillBase : public Component {
 public:
  static const Class description;

  static void ClearSkill() {}
  static void initCache(const std::vector<int>& /*types*/) {}  // makes ready what they will show
};
