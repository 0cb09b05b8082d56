// 火龙卷: a whirl of fire where the caster stood, and a second one in it.
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "game/run/control/GameControl.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillCaster.h"
#include "game/skills/SkillHelper.h"

class SkillHLJ final : public SkillBase {
 public:
  static const Class description;
  float m_lifeStartTime2 = 0;  // seconds until the second one
  float m_lifeTime1 = 0, m_lifeTime2 = 0;
  float PKAttackCD = 0.3f, PKAttackRange = 2;  // in a duel it burns so often whoever is so near

 private:
  void initData() override {
    m_isTime0 = m_isTime1 = false;
    m_burning = 0;
  }
  void UpdateSkill() override {
    if (!std::exchange(m_isTime0, true))
      SkillHelper::DestroyObjectDelay(show("_1", m_vec3PlayerPointStart), m_lifeTime1);
    if (m_FdurtionTimeSelf >= m_lifeStartTime2 && !std::exchange(m_isTime1, true))
      SkillHelper::DestroyObjectDelay(show("_2", m_vec3PlayerPointStart), m_lifeTime2);
    if (GameControl::instance && GameControl::instance->isPKMode) burn();
  }
  void burn() {
    if ((m_burning += Clock::delta()) < PKAttackCD) return;
    m_burning = 0;
    caster().hurtAround(*this, object(), body().position(), PKAttackRange, false);
  }

  bool m_isTime0 = false, m_isTime1 = false;
  float m_burning = 0;  // seconds
};

const Class SkillHLJ::description =
    Class::of<SkillHLJ, SkillBase>("SkillHLJ")
        .FIELDS(SkillHLJ, m_lifeStartTime2, m_lifeTime1, m_lifeTime2, PKAttackCD, PKAttackRange);
