// The enemy flies in a straight line and is thrown back by the sides and the top of the screen like a ball.
#include <glm/geometric.hpp>

#include "engine/base/Clock.h"
#include "game/enemies/actions/hurt/ScreenBounce.h"

namespace {

class EnemyScreenBounce : public ScreenBounce {
 public:
  static const ActionClass description;

  void onLateFrame() override {
    float seconds = Clock::delta();
    Vec3 point = owner().position() + m_direction * (m_speed * seconds + accelerate / 2 * seconds * seconds);
    m_speed += accelerate * seconds;

    // The picture moves on with the hero. An enemy outside that flies back in meets no side.
    Vec3 wall{0};  // the way out at the side that it has met
    float back = 0;
    if (point.z <= left() && m_direction.z < 0)
      wall = -kForward, back = takeBack(point, left() - point.z, wall);
    else if (point.z >= right() && m_direction.z > 0)
      wall = kForward, back = takeBack(point, point.z - right(), wall);
    if (back > 0 && point.y == top()) {
      wall = m_direction;  // into the corner, and back where it came from
    } else if (point.y >= top() && m_direction.y > 0) {
      if (back > 0) back += takeBack(point, point.y - top(), kUp);
      wall = kUp;
    }
    m_direction = m_direction - wall * (2 * glm::dot(m_direction, wall));
    point += m_direction * back;
    flyTo(point, m_direction);
  }

 private:
  void begin(bool isToTheLeft) override {
    Vec3 ahead = owner().forward() * (isToTheLeft ? -1.0f : 1.0f);
    m_direction = Quat::fromAxis(isToTheLeft ? kRight : -kRight, bounceAngle) * ahead;
    m_speed = startSpeed;
  }

  float takeBack(Vec3& point, float excess, Vec3 wall) const {
    float way = wayBack(excess, m_direction, wall);
    point -= m_direction * way;
    return way;
  }

  Bound<float> startSpeed, accelerate;
  Bound<float> bounceAngle;  // degrees above the ground

  Vec3 m_direction{0};
  float m_speed = 0;
};

const ActionClass EnemyScreenBounce::description =
    ActionClass::of<EnemyScreenBounce, ScreenBounce>("EnemyScreenBounce")
        .FIELDS(EnemyScreenBounce, startSpeed, accelerate, bounceAngle);

}  // namespace
