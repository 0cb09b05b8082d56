// 大海无量: a wave that rolls over all before the caster.
#include "engine/scene/Class.h"
#include "game/skills/kinds/SingleEffect.h"

class SkillDHWL final : public SingleEffect {
 public:
  static const Class description;
};
const Class SkillDHWL::description = Class::of<SkillDHWL, SingleEffect>("SkillDHWL");
