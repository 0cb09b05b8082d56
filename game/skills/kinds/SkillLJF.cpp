// 龙卷风: two tornadoes come from both ends of the screen, go half round its centre and leave.
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillCollider.h"

class SkillLJF final : public SkillBase {
 public:
  static const Class description;

  float m_radius = 0;  // how far they pass from the centre
  float m_speed = 1, m_speedAdd = 0;
  float m_rotateSpeed = 0, m_rotateSpeedAdd = 0;

 private:
  void initData() override { m_isTime0 = false; }
  void UpdateSkill() override {
    if (std::exchange(m_isTime0, true)) return;
    bool isSwapped = Random::range(0, 2) == 1;
    Vec3 aside = body().right() * m_radius;
    send(isSwapped ? "_2" : "_1", m_vec3ScreenPointLeft, aside);
    send(isSwapped ? "_1" : "_2", m_vec3ScreenPointRight, -aside);
  }
  void send(const char* look, Vec3 from, Vec3 aside) {
    show(look, from + aside)
        ->get<SkillCollider>()
        ->initSkill(
            m_speed, m_speedAdd, screenCentre() + aside, screenCentre(), m_rotateSpeed, m_rotateSpeedAdd);
  }

  bool m_isTime0 = false;
};

const Class SkillLJF::description =
    Class::of<SkillLJF, SkillBase>("SkillLJF")
        .FIELDS(SkillLJF, m_radius, m_speed, m_speedAdd, m_rotateSpeed, m_rotateSpeedAdd);
