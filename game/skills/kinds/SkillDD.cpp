// 毒弹: a row of strikes that steps away from the caster.
#include "engine/scene/Class.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillHelper.h"

class SkillDD final : public SkillBase {
 public:
  static const Class description;

  float m_detaTime = 1;           // seconds between two strikes
  float m_detaDistance = 1;       // from one to the next
  float m_detaDistanceTotal = 0;  // from the first to the last
  float m_offsetZ = 0;            // from the caster to the first
  float m_lifeTime1 = 0;

 private:
  void initData() override {
    m_current = -1;
    m_count = int(m_detaDistanceTotal / m_detaDistance);
  }
  // One strike a frame at most.
  void UpdateSkill() override {
    int due = std::min(m_count, int(m_FdurtionTimeSelf / m_detaTime));
    if (m_current >= due) return;
    ++m_current;
    float way = facing() * (m_offsetZ + m_detaDistance * float(m_current));
    Vec3 place = m_vec3PlayerPointStart + body().forward() * way;
    SkillHelper::DestroyObjectDelay(show("_1", place, m_isHitFly && due == m_count), m_lifeTime1);
  }

  int m_current = -1, m_count = 0;  // the last strike so far, and the last of all
};

const Class SkillDD::description = Class::of<SkillDD, SkillBase>("SkillDD").FIELDS(
    SkillDD, m_detaTime, m_detaDistance, m_detaDistanceTotal, m_offsetZ, m_lifeTime1);
