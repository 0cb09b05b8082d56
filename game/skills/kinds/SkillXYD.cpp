// 星陨弹: a blast around the caster, wherever he is by then.
#include "engine/scene/Class.h"
#include "game/skills/kinds/SingleEffect.h"

class SkillXYD final : public SingleEffect {
 public:
  static const Class description;

 private:
  Ref<Object> showEffect() override { return showFacing("_1", body().position(), m_isHitFly); }
};
const Class SkillXYD::description = Class::of<SkillXYD, SingleEffect>("SkillXYD");
