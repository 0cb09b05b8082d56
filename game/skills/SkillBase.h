// A skill that runs. There are none yet.
#pragma once

#include <memory>

#include "engine/base/Global.h"
#include "engine/scene/Component.h"

struct SkillConfig;

class SkillBase : public Component {
 public:
  static const Class description;

  float m_durationDontHurt = 0;     // seconds after a hit in which no other skill can hit the same enemy
  bool m_isHitFly = false;          // its last hit throws those who die
  std::string m_stringFinishEvent;  // what an enemy's graph hears when its reaction is over

  static inline Global<std::shared_ptr<SkillConfig>> s_skillConfig;  // of the skill that runs; may be none
  static constexpr bool m_isPauseEnemy = false;                      // enemies stand still while it runs
  static void ClearSkill() {}
  static void initCache(const std::vector<int>& /*types*/) {}  // makes ready what they will show
};
