// A skill that runs. There are none yet.
#pragma once

#include "engine/scene/Component.h"

class SkillBase : public Component {
 public:
  static const Class description;

  static constexpr bool m_isPauseEnemy = false;  // enemies stand still while it runs
  static void ClearSkill() {}
  static void initCache(const std::vector<int>& /*types*/) {}  // makes ready what they will show
};
