// 万剑诀: swords fall from the sky.
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "game/skills/kinds/VolleySkill.h"

class SkillWJJ final : public UprightVolley {
 public:
  static const Class description;

  float m_lifeTime1 = 0, m_lifeTime2 = 0;  // a sword in the ground, and its hit

 private:
  void launch(Vec3 landing, bool isLastAttack) override {
    Vec3 from = landing + body().up() * m_height + body().forward() * Random::range(-m_offsetZ, m_offsetZ);
    drop({"_1", "_2", m_lifeTime1, m_lifeTime2}, from, landing, isLastAttack);
  }
};

const Class SkillWJJ::description =
    Class::of<SkillWJJ, VolleySkill>("SkillWJJ").FIELDS(SkillWJJ, m_lifeTime1, m_lifeTime2);
