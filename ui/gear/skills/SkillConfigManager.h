// The skills as they are on one level. All who ask for a skill share one, so its level is set before each use.
#pragma once

#include "ui/gear/skills/SkillV2.h"

struct SkillConfigManager {
  static std::shared_ptr<SkillV2> getSkill(int skillId);  // none when there is no such skill
};
