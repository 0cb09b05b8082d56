// 电光一闪: the caster dashes from point to point and hits whom he passes.
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillCaster.h"
#include "game/skills/SkillCollider.h"
#include "game/skills/SkillHelper.h"

// One dash.
struct SkillDGYSData {
  Vec3 offset{0};  // its end, as seen from where the caster stood
  float time = 0.1f;
  bool isEffect = false;
  std::string effectName;  // of the piece that it leaves behind: "_2"
  float effectLifeTime = 0;
  static const Record description;
};
const Record SkillDGYSData::description =
    Record::of<SkillDGYSData>("SkillDGYSData")
        .FIELDS(SkillDGYSData, offset, time, isEffect, effectName, effectLifeTime);

// Works through m_listData one dash at a time. beginDash sets the goal, UpdateSkill moves him
// until the time of the dash is up, puts him on its end and begins the next one. After the last
// dash the updates do nothing more, and UpdateSkillEnd takes him back to where he stood.
class SkillDGYS final : public SkillBase {
 public:
  static const Class description;

  std::vector<SkillDGYSData> m_listData;
  float m_lifeTime1 = 0;  // of the piece that he carries

 private:
  void initData() override {
    m_index = 0;
    m_timeSelf = 0;
    m_isTime0 = false;
    // Kept for the whole cast, so a turn in the middle of it doesn't mirror the ends of the dashes
    // that are left.
    m_isLeft = isLeft();
    body().setPosition(screenCentre());
  }

  void UpdateSkill() override {
    if (!std::exchange(m_isTime0, true)) {
      Ref<Object> carried = show("_1", body().position(), m_isHitFly);
      carried->setParent(body());
      carried->setLocalPosition(Vec3(0));
      carried->setLocalRotation(Quat::none());
      m_skillCollider = carried->get<SkillCollider>();
      SkillHelper::DestroyObjectDelay(carried, m_lifeTime1);
      beginDash();
    }
    if (m_index >= m_listData.size()) return;
    m_timeSelf += Clock::delta();
    if (m_timeSelf < m_listData[m_index].time) return dashOn();
    body().setPosition(m_vec3Final);
    ++m_index;
    // What the frame had left over is dropped: at 0.04 s a frame, a dash of 0.1 s ends on the
    // third step, at 0.12 s, and the next one starts from 0.
    m_timeSelf = 0;
    beginDash();
  }

  // He keeps the direction of the dash and never passes its end.
  void dashOn() {
    Vec3 next = body().position() + m_vec3Speed * Clock::delta();
    body().setPosition(dot(m_vec3Final - next, m_vec3Speed) <= 0 ? m_vec3Final : next);
  }

  void beginDash() {
    constexpr float kShortest = 0.0001f;
    // This stands before the check of the index because the call after the last dash has to clear
    // the flag. With three dashes it is true for index 2 and false again for 3.
    if (m_skillCollider) m_skillCollider->isLastTrigger = m_index + 1 == m_listData.size();
    if (m_index >= m_listData.size()) return;
    const SkillDGYSData& dash = m_listData[m_index];
    // Only the part along the road is mirrored: {1, 2, 3} means 1 to the right, 2 up and 3 ahead,
    // or 3 back when he looks left.
    Vec3 way = body().right() * dash.offset.x + body().up() * dash.offset.y +
               body().forward() * (m_isLeft ? -dash.offset.z : dash.offset.z);
    m_vec3Final = m_vec3PlayerPointStart + way;
    m_vec3Speed = way / std::max(kShortest, dash.time);
    caster().performPart(int(m_index));
    if (dash.isEffect)
      SkillHelper::DestroyObjectDelay(showFacing(dash.effectName, body().position()), dash.effectLifeTime);
  }

  void UpdateSkillEnd() override { body().setPosition(m_vec3PlayerPointStart); }

  std::size_t m_index = 0;  // the present dash
  float m_timeSelf = 0;
  Vec3 m_vec3Final{0}, m_vec3Speed{0};
  bool m_isLeft = false, m_isTime0 = false;
  Ref<SkillCollider> m_skillCollider;
};

const Class SkillDGYS::description =
    Class::of<SkillDGYS, SkillBase>("SkillDGYS").FIELDS(SkillDGYS, m_listData, m_lifeTime1);
