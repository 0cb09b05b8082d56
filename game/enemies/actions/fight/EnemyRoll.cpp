// Rolls past the hero, or away from him if there is room.
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "game/enemies/actions/EnemyAction.h"
#include "game/hero/control/PlayerControl.h"
#include "game/skills/SkillHelper.h"

namespace {

class EnemyRoll : public EnemyClipAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    if (!findClip()) return;
    playClipAnew();
    m_way = 0;
    // A distance of 6 with a clip of 0.5 seconds played twice gives a speed of 6. A loop count
    // below 1 counts as 1, which avoids a division by zero.
    m_speed = distance / (clip().length() * std::max<int>(animLoopCount, 1));
    SkillHelper::setLeft(owner(), isToTheLeft());
  }

  void onFrame() override {
    float step = m_speed * Clock::delta();
    float direction = SkillHelper::isLeft(owner()) ? -1 : 1;
    // The last step is cut to what is left: after 5.9 of 6, a step of 0.2 moves only 0.1.
    owner().translate(owner().forward() * (direction * std::min(step, std::max(0.0f, distance - m_way))));
    m_way += step;
    if (m_way < distance) return;
    isRoll.set(false);
    raise(finishEvent);
  }

 private:
  bool isToTheLeft() const {
    float z = owner().position().z;
    bool isHeroLeft = PlayerControl::instance->trans->position().z < z;
    // Toward the hero it rolls left only if he is there and the left side has room; otherwise it
    // rolls right.
    if (Random::range(0.0f, 1.0f) < facePlayerRate) return isHeroLeft && z - leftSide >= distance;
    // Away from a hero on the left it rolls right, unless less than distance is left there.
    return !isHeroLeft || rightSide - z < distance;
  }

  Bound<int> animLoopCount{1};  // how often the clip plays on the way
  Bound<float> distance, leftSide, rightSide;
  Bound<bool> isRoll;
  Bound<float> facePlayerRate;  // how likely it rolls toward the hero
  float m_speed = 0, m_way = 0;
};

const ActionClass EnemyRoll::description =
    ActionClass::of<EnemyRoll, EnemyClipAction>("EnemyRoll")
        .FIELDS(EnemyRoll, animLoopCount, distance, leftSide, rightSide, isRoll, facePlayerRate);

}  // namespace
