// A blow throws the enemy so hard that it rebounds from the side of the screen and lands near the hero.
#include "engine/base/Console.h"
#include "engine/base/Random.h"
#include "game/enemies/actions/hurt/KnockAction.h"
#include "game/enemies/figures/Enemy.h"
#include "game/hero/control/PlayerControl.h"

namespace {

class EnemyFlyHurt : public KnockAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    if (!findClip()) return;
    begin();
    m_isDown = false;
    float gravity = Random::range(minGravity, maxGravity);
    if (isPulledIn()) return;
    if (height <= 0 && curHeight <= 0) {  // a skill has left it in the air: it comes down
      Console::error("错误: 上升最大高度不大于0: {}", owner().path());
      return finish();
    }
    throwUp(height, gravity);
    m_upTime = std::sqrt(2 * std::max(0.0f, height - curHeight) / m_gravity);
    m_isLeft = PlayerControl::instance->IsDirectLeft();

    // To the side of the screen and back to a point beside the hero.
    float beside = Random::range(minLostDistance, maxLostDistance);
    float both = PlayerControl::instance->trans->position().z + owner().position().z;
    float way = m_isLeft ? beside + both - 2 * left() : 2 * right() - both - beside;
    m_speed = m_time.total > 0 ? std::max(0.0f, way / m_time.total) : 0;
  }

 private:
  float left() const { return leftSide + enemy().sideOffset; }
  float right() const { return rightSide - enemy().sideOffset; }

  void fly(float seconds) override {
    float step = m_time.step(seconds);
    if (!m_isDown && m_time.passed >= m_upTime) m_isDown = player().play(downAnimName);
    rise(step);
    move(m_direction * (step * m_speed));
    if (m_isLeft ? owner().position().z <= left() : owner().position().z >= right()) rebound();
  }

  void rebound() {
    Vec3 place = owner().position();
    place.z = m_isLeft ? left() : right();
    owner().setPosition(place);
    m_isLeft = !m_isLeft;
    m_speed = std::min(lostSpeed - m_speed, 0.0f);
  }

  Bound<std::string> downAnimName;  // from its highest point on
  Bound<float> minGravity, maxGravity, leftSide, rightSide;
  Bound<float> lostSpeed;                         // at a side of the screen
  Bound<float> minLostDistance, maxLostDistance;  // from the hero to where it lands

  float m_speed = 0;  // in the direction of the blow
  float m_upTime = 0;
  bool m_isDown = false;
  bool m_isLeft = false;  // toward which side it flies
};

const ActionClass EnemyFlyHurt::description =
    ActionClass::of<EnemyFlyHurt, KnockAction>("EnemyFlyHurt")
        .field("upAnimName", &EnemyFlyHurt::animName)
        .FIELDS(EnemyFlyHurt, downAnimName, minGravity, maxGravity, leftSide, rightSide, lostSpeed,
                minLostDistance, maxLostDistance);

}  // namespace
