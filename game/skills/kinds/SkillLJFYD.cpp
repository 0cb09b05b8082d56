// 龙卷风移动: two tornadoes circle the caster while he walks on.
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillHelper.h"

// Keeps two tornadoes on opposite sides of the caster. The first update creates them, and later
// ones add to the angle m_turned, from which both places are worked out afresh, so errors of
// position don't add up. UpdateSkillEnd removes them, since they get no lifetime when they are
// shown.
class SkillLJFYD final : public SkillBase {
 public:
  static const Class description;

  float m_radius = 0;  // how far from him
  float m_rotateSpeed = 0, m_rotateSpeedAdd = 0;

 private:
  void initData() override {
    m_rotateSpeedSelf = m_rotateSpeed;
    m_turned = 0;
    m_isTime0 = false;
  }
  // They follow his place alone, so they don't jump when he turns round.
  void UpdateSkill() override {
    if (!std::exchange(m_isTime0, true)) {
      bool isSwapped = Random::range(0, 2) == 1;
      m_objectLeft = show(isSwapped ? "_2" : "_1", m_vec3PlayerPointStart);
      m_objectRight = show(isSwapped ? "_1" : "_2", m_vec3PlayerPointStart);
    } else {
      float seconds = Clock::delta();
      // The angle needs the speed from before this frame, so the speed grows only afterwards. With
      // a speed of 90, a gain of 60 and 0.5 s, it turns by 45 + 7.5 = 52.5 degrees, and the speed
      // becomes 120.
      m_turned += seconds * m_rotateSpeedSelf + seconds * seconds * m_rotateSpeedAdd / 2;
      m_rotateSpeedSelf += seconds * m_rotateSpeedAdd;
    }
    Vec3 way = Quat::fromAxis(kUp, m_turned) * (body().forward() * m_radius);
    m_objectLeft->setPosition(body().position() - way);
    m_objectRight->setPosition(body().position() + way);
  }
  void UpdateSkillEnd() override {
    SkillHelper::DestroyObjectDelay(std::exchange(m_objectLeft, nullptr), 0);
    SkillHelper::DestroyObjectDelay(std::exchange(m_objectRight, nullptr), 0);
  }

  float m_rotateSpeedSelf = 0, m_turned = 0;  // degrees
  bool m_isTime0 = false;
  Ref<Object> m_objectLeft, m_objectRight;
};

const Class SkillLJFYD::description =
    Class::of<SkillLJFYD, SkillBase>("SkillLJFYD")
        .FIELDS(SkillLJFYD, m_radius, m_rotateSpeed, m_rotateSpeedAdd);
