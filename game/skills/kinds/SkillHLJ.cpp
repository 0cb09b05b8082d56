// 火龙卷: a whirl of fire where the caster stood, and a second one in it.
#include "engine/scene/Class.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillHelper.h"

class SkillHLJ final : public SkillBase {
 public:
  static const Class description;
  float m_lifeStartTime2 = 0;  // seconds until the second one
  float m_lifeTime1 = 0, m_lifeTime2 = 0;

 private:
  void initData() override { m_isTime0 = m_isTime1 = false; }
  void UpdateSkill() override {
    if (!std::exchange(m_isTime0, true))
      SkillHelper::DestroyObjectDelay(show("_1", m_vec3PlayerPointStart), m_lifeTime1);
    if (m_FdurtionTimeSelf >= m_lifeStartTime2 && !std::exchange(m_isTime1, true))
      SkillHelper::DestroyObjectDelay(show("_2", m_vec3PlayerPointStart), m_lifeTime2);
  }

  bool m_isTime0 = false, m_isTime1 = false;
};

const Class SkillHLJ::description =
    Class::of<SkillHLJ, SkillBase>("SkillHLJ")
        .field("m_lifeStartTime2", &SkillHLJ::m_lifeStartTime2)
        .field("m_lifeTime1", &SkillHLJ::m_lifeTime1)
        .field("m_lifeTime2", &SkillHLJ::m_lifeTime2);
