// 箭雨: arrows rain on the whole screen, and a heavy one flies ahead of the caster.
#include "engine/scene/Class.h"
#include "game/skills/SkillCollider.h"
#include "game/skills/SkillHelper.h"
#include "game/skills/kinds/VolleySkill.h"

class SkillJY final : public VolleySkill {
 public:
  static const Class description;
  SkillJY() : VolleySkill(kSlots) {}

  float m_lifeTime1 = 0, m_lifeTime2 = 0;  // an arrow in the ground, and its hit
  // The heavy arrow, as seen from the caster.
  Vec3 m_offsetStart3{0}, m_offsetFinal3{0, 3, 3};
  float m_delay3 = 1;  // since the wait has begun
  float m_speed3 = 1, m_speedAdd3 = 0, m_lifeTime3 = 2;

 private:
  static constexpr int kSlots = 7;

  void initData() override {
    VolleySkill::initData();
    m_isTime3 = m_isTime3Start = false;
  }
  void UpdateSkillDelay() override { updateHeavyArrow(m_FdelaySkillSelf); }
  void UpdateSkill() override {
    updateHeavyArrow(m_FdelaySkillSelf + m_FdurtionTimeSelf);
    VolleySkill::UpdateSkill();
  }

  float slotWidth() const override { return screenWidth() / (kSlots - 1); }  // some land beyond the edges
  void launch(Vec3 landing, bool isLastAttack) override {
    if (isLeft()) landing -= body().forward() * slotWidth();
    Vec3 from = landing + body().up() * m_height - body().forward() * (m_offsetZ * facing());
    drop({"_1", "_2", m_lifeTime1, m_lifeTime2}, from, landing, isLastAttack);
  }

  Vec3 ofCaster(Vec3 offset, float side) const {
    return body().right() * offset.x + body().up() * offset.y + body().forward() * (offset.z * side);
  }
  void updateHeavyArrow(float time) {
    if (!std::exchange(m_isTime3, true)) {
      m_objectTmp3 = show("_3", m_vec3PlayerPointStart + ofCaster(m_offsetStart3, 1));
      m_vec3Offset3 = m_objectTmp3->position() + ofCaster(m_offsetFinal3, facing());
      m_objectTmp3->lookAt(m_vec3Offset3);
    }
    if (time < m_delay3 || std::exchange(m_isTime3Start, true)) return;
    m_objectTmp3->get<SkillCollider>()->initSkill(m_speed3, m_speedAdd3, m_vec3Offset3);
    SkillHelper::DestroyObjectDelay(m_objectTmp3, m_lifeTime3);
  }

  bool m_isTime3 = false, m_isTime3Start = false;  // it is there; it flies
  Ref<Object> m_objectTmp3;
  Vec3 m_vec3Offset3{0};
};

const Class SkillJY::description = Class::of<SkillJY, VolleySkill>("SkillJY").FIELDS(
    SkillJY, m_lifeTime1, m_lifeTime2, m_lifeTime3, m_offsetStart3, m_offsetFinal3, m_delay3, m_speed3,
    m_speedAdd3);
