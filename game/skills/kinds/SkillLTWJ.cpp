// 雷霆万钧: lightning strikes all over the screen.
#include "engine/scene/Class.h"
#include "game/skills/SkillHelper.h"
#include "game/skills/kinds/VolleySkill.h"

// Shows a complete strike right at each landing point, with no falling piece, while the base
// classes choose points and waves and keep the caster upright.
class SkillLTWJ final : public UprightVolley {
 public:
  static const Class description;

  float m_liftTime = 0;  // of a strike

 private:
  void launch(Vec3 landing, bool isLastAttack) override {
    SkillHelper::DestroyObjectDelay(show("_1", landing, isLastAttack), m_liftTime);
  }
};

// UprightVolley has no description of its own, so VolleySkill is named as the parent.
const Class SkillLTWJ::description =
    Class::of<SkillLTWJ, VolleySkill>("SkillLTWJ").field("m_liftTime", &SkillLTWJ::m_liftTime);
