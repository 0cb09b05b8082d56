// 飓风: a storm that leaves the caster and rolls along the road.
#include "engine/scene/Class.h"
#include "game/skills/kinds/SingleEffect.h"

class SkillJF final : public SingleEffect {
 public:
  static const Class description;

 private:
  // It is turned, not mirrored, so that it goes round the same way to both sides.
  Ref<Object> showEffect() override {
    Ref<Object> storm = show("_1", body().position(), m_isHitFly);
    if (isLeft()) storm->rotate({0, 180, 0});
    return storm;
  }
};
const Class SkillJF::description = Class::of<SkillJF, SingleEffect>("SkillJF");
