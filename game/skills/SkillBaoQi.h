// The effect with which a caster gathers strength, "Skill/SkillBaoQi".
#pragma once

#include "engine/scene/Component.h"

class SkillBaoQi final : public Component {
 public:
  static const Class description;
  float duration = 0;  // seconds until the skill itself begins
  float liftTime = 0;  // seconds until the effect is gone
};
