// 激光炮: a ray from the caster to the end of the screen.
#include "engine/scene/Class.h"
#include "game/skills/kinds/SingleEffect.h"

class SkillJGP final : public SingleEffect {
 public:
  static const Class description;
};
const Class SkillJGP::description = Class::of<SkillJGP, SingleEffect>("SkillJGP");
