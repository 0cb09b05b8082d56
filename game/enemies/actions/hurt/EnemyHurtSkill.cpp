// A whirlwind draws the enemy to its middle, turns it round and lifts it, and drops it.
#include "engine/base/Clock.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Project.h"
#include "game/enemies/actions/EnemyAction.h"
#include "game/skills/SkillHelper.h"

namespace {

constexpr float kRayLead = 1;  // a ray that starts on the ground would miss it

// Runs through its states in order: Move until the enemy is within m_FSkillRange of the middle,
// Rotate until the time is up, Drop until a ray meets the ground, and Finish, which raises the
// event a frame later. The clock starts with Move and is not reset for Rotate, so m_FtimeMax
// covers both, and a long approach can go straight to Drop.
class EnemyHurtSkill : public EnemyClipAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    if (findClip()) enter(TypeState::Move);
  }

  void onFrame() override {
    float seconds = Clock::delta();
    m_Ftime += seconds;
    if (m_state == TypeState::Move)
      approach(seconds);
    else if (m_state == TypeState::Rotate)
      whirl(seconds);
    else if (m_state == TypeState::Drop)
      return drop(seconds);
    else
      return end();
    // Drop and Finish have returned above. If they came here, the time that is already up would
    // start the drop anew each frame.
    if (m_Ftime > m_FtimeMax) enter(TypeState::Drop);
  }

 private:
  enum class TypeState { Move, Rotate, Drop, Finish };

  void enter(TypeState state) {
    m_state = state;
    if (state != TypeState::Rotate) player().stop();
    if (state == TypeState::Move) {
      m_Ftime = 0;
      SkillHelper::LookAtVector3(owner(), m_Vec3SkillPostion);
    } else if (state == TypeState::Rotate) {
      playClip();
      clip().setSpeed(m_FanimtionSpeed);
      m_turn = SkillHelper::RandomRange() * m_FrotateSpeedBase;
      m_risen = 0;
      m_rise = m_FrotateUpSpeedBase;
    } else if (state == TypeState::Drop) {
      clip().setSpeed(1);
      float side = SkillHelper::isLeft(owner()) ? 1 : -1;
      // m_rise counts upward in both Rotate and Drop, while the drop's settings count downward,
      // hence the minus.
      m_rise = -m_FdropSpeedYBase;
      // Speed and acceleration share one side, but each has a random factor of its own.
      m_speed = side * SkillHelper::RandomRange() * m_FdropSpeedZBase;
      m_accelerate = side * SkillHelper::RandomRange() * m_FdropSpeedZA;
    }
  }

  void approach(float seconds) {
    Vec3 point = m_Vec3SkillPostion;
    if (distance(owner().position(), point) <= m_FSkillRange) return enter(TypeState::Rotate);
    owner().setPosition(moveTowards(owner().position(), point, m_FSpeedMove * seconds));
  }

  void whirl(float seconds) {
    playClip();
    // At full height it hangs where it is, with the clip still playing, until the time is up. The
    // check comes before the step, so the last step may go a little beyond the limit.
    if (m_risen >= m_FrotateHeightMax) return;
    owner().setPosition(rotateAround(owner().position(), m_Vec3SkillPostion, kUp, m_turn * seconds));
    owner().rotate({0, m_turn * seconds, 0});
    m_turn += m_FrotateSpeedA * seconds;
    m_risen += m_rise * seconds;
    // The step uses the speed from before this frame, so m_rise may grow only afterwards: a speed
    // of 2 and a growth of 4 give 1 + 0.5 = 1.5 in half a second, and then the speed is 4.
    owner().translate(kUp * (m_rise * seconds + m_FrotateUpSpeedA / 2 * seconds * seconds));
    m_rise += m_FrotateUpSpeedA * seconds;
  }

  void drop(float seconds) {
    Vec3 way{0, m_rise * seconds - m_FdropSpeedYA / 2 * seconds * seconds,
             m_speed * seconds + m_accelerate / 2 * seconds * seconds};
    // The ray starts this much behind the enemy and is longer by as much, so it still ends where
    // the step ends: a step of 0.25 needs a ray of 1.25.
    Vec3 before = normalized(way) * kRayLead;
    if (auto ground = Physics::ray(
            owner().position() - before, way, length(way) + kRayLead, Project::layerMask("Ground"))) {
      // The enemy is put on the point that was hit instead of making the whole step, which would
      // take it through the ground.
      owner().setPosition(ground->point);
      return enter(TypeState::Finish);
    }
    owner().translate(way);
    m_rise -= m_FdropSpeedYA * seconds;
    m_speed += m_accelerate * seconds;
  }

  void end() {
    raise(finishEvent);
    finish();
  }

  float m_FSpeedMove = 0;  // toward the whirlwind
  float m_FanimtionSpeed = 1;
  float m_FrotateSpeedA = 0, m_FrotateSpeedBase = 0;      // degrees a second, and their growth
  float m_FrotateUpSpeedA = 0, m_FrotateUpSpeedBase = 0;  // upward
  float m_FrotateHeightMax = 0;
  float m_FdropSpeedYA = 0, m_FdropSpeedYBase = 0;  // downward
  float m_FdropSpeedZA = 0, m_FdropSpeedZBase = 0;  // along the road
  Bound<float> m_FSkillRange, m_FtimeMax;
  Bound<Vec3> m_Vec3SkillPostion;

  TypeState m_state = TypeState::Move;
  float m_Ftime = 0;
  float m_turn = 0, m_risen = 0, m_rise = 0, m_speed = 0, m_accelerate = 0;
};

const ActionClass EnemyHurtSkill::description =
    ActionClass::of<EnemyHurtSkill, EnemyClipAction>("EnemyHurtSkill")
        .FIELDS(
            EnemyHurtSkill, m_FSpeedMove, m_FanimtionSpeed, m_FrotateSpeedA, m_FrotateSpeedBase,
            m_FrotateUpSpeedA, m_FrotateUpSpeedBase, m_FrotateHeightMax, m_FdropSpeedYA, m_FdropSpeedYBase,
            m_FdropSpeedZA, m_FdropSpeedZBase, m_FSkillRange, m_FtimeMax, m_Vec3SkillPostion);

}  // namespace
