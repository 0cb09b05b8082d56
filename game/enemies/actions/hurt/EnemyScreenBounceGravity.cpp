// The enemy flies in an arc and slows down. The sides and the top of the screen throw it back and take some of its speed.
#include "engine/base/Clock.h"
#include "game/enemies/actions/MotionTime.h"
#include "game/enemies/actions/hurt/ScreenBounce.h"

namespace {

class EnemyScreenBounceGravity : public ScreenBounce {
 public:
  static const ActionClass description;

  void onLateFrame() override {
    float seconds = Clock::delta(), along = 0;
    if (!m_time.isOver()) {
      float step = m_time.step(seconds);
      along = m_speed * step + m_slowdown / 2 * step * step;
      m_speed += m_slowdown * step;
    }
    float up = m_rise * seconds + gravity / 2 * seconds * seconds;
    m_rise += gravity * seconds;

    // The picture moves on with the hero, so the enemy may be far outside already.
    Vec3 point = owner().position() + Vec3(0, up, along);
    if (m_isLeft ? point.z <= left() : point.z >= right()) {
      point.z = m_isLeft ? left() : right();
      turnBack();
    }
    if (point.y >= top()) {
      point.y = top();
      m_rise = std::min(lostSpeed.y - m_rise, 0.0f);
    }
    flyTo(point, normalized({0, up, along}));
  }

 private:
  void begin(bool isToTheLeft) override {
    gravity.set(-std::abs(gravity));
    accelerate.set(std::abs(accelerate));
    m_isLeft = isToTheLeft;
    m_rise = startSpeed;
    plan(initVelocity);
  }

  void turnBack() {
    m_isLeft = !m_isLeft;
    plan(std::max(0.0f, std::abs(m_speed) - lostSpeed.x));
  }

  void plan(float speed) {
    float side = m_isLeft ? -1 : 1;
    m_speed = side * speed;
    m_slowdown = -side * accelerate;
    m_time = {accelerate > 0 ? speed / accelerate : std::numeric_limits<float>::infinity()};
  }

  Bound<float> startSpeed, gravity;       // upward
  Bound<float> initVelocity, accelerate;  // along the road
  Vec2 lostSpeed{0};                      // what a side of the screen takes, and its top

  MotionTime m_time;  // until it no longer moves along the road
  float m_rise = 0, m_speed = 0, m_slowdown = 0;
  bool m_isLeft = false;
};

const ActionClass EnemyScreenBounceGravity::description =
    ActionClass::of<EnemyScreenBounceGravity, ScreenBounce>("EnemyScreenBounceGravity")
        .FIELDS(EnemyScreenBounceGravity, startSpeed, gravity, initVelocity, accelerate, lostSpeed);

}  // namespace
