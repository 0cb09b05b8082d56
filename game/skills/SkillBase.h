// A skill that runs. There are none yet.
#pragma once

#include <vector>

struct SkillBase {
  static constexpr bool m_isPauseEnemy = false;  // enemies stand still while it runs
  static void ClearSkill() {}
  static void initCache(const std::vector<int>& /*types*/) {}  // makes ready what they will show
};
