// A blow throws the enemy back, and perhaps up. Its clip can stop for a moment, so that the blow is felt.
#include "engine/base/Clock.h"
#include "game/enemies/actions/hurt/KnockAction.h"

namespace {

class EnemyHurt : public KnockAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    if (!findClip()) return;
    begin();
    m_freezeLeft = 0;
    if (isPulledIn()) return;
    m_freezeLeft = freezeTime;
    m_isFrozen = false;
    m_isThrownUp = height > 0;
    if (m_isThrownUp)
      throwUp(height, gravity);
    else if (distance > 0 && accelerate > 0)
      m_time.total = std::sqrt(2 * distance / accelerate);
    if (!std::isfinite(m_time.total)) m_time.total = 0;
    m_speed = accelerate > 0 ? accelerate * m_time.total : 0;
    if (accelerate == 0.0f && m_time.total > 0) m_speed = distance / m_time.total;
  }

  void onFrame() override {
    if (!isPulledIn()) stopForAMoment();
    KnockAction::onFrame();
  }

  void onLeave() override { clip().setSpeed(1); }

 private:
  void stopForAMoment() {
    if (m_freezeLeft <= 0) return;
    if (m_isFrozen) {
      m_freezeLeft -= Clock::delta();
      if (m_freezeLeft <= 0) clip().setSpeed(1);
    } else if (clip().normalizedTime() >= freezeNormalTime) {
      clip().setNormalizedTime(freezeNormalTime);
      clip().setSpeed(0);
      m_isFrozen = true;
    }
  }

  void fly(float seconds) override {
    float step = m_time.step(seconds), slowdown = std::max<float>(accelerate, 0);
    if (m_isThrownUp) rise(step);
    move(m_direction * (step * m_speed - slowdown / 2 * step * step));
    m_speed -= slowdown * step;
  }

  Bound<float> gravity, distance, accelerate;  // how fast it falls, how far it slides, how fast it slows down
  Bound<float> freezeTime, freezeNormalTime;   // how long and at which share of its clip it stops

  float m_speed = 0;  // along the road
  float m_freezeLeft = 0;
  bool m_isFrozen = false;
  bool m_isThrownUp = false;
};

const ActionClass EnemyHurt::description =
    ActionClass::of<EnemyHurt, KnockAction>("EnemyHurt")
        .FIELDS(EnemyHurt, gravity, distance, accelerate, freezeTime, freezeNormalTime);

}  // namespace
