// Falls to the ground, if it is in the air, and dies.
#include "engine/base/Clock.h"
#include "game/enemies/actions/EnemyAction.h"

namespace {

// An enemy that dies in the air lands first: the end of the clip is looked at only once curHeight
// is no longer above 0.
class EnemyDead : public EnemyClipAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    m_speed = 0;
    if (findClip()) playClipAnew();
  }

  void onFrame() override {
    if (curHeight > 0) return fall(Clock::delta());
    if (isClipOver()) raise(finishEvent);
  }

 private:
  void fall(float seconds) {
    // The step is cut to the height that is left, so curHeight ends at exactly 0: with 0.1 left, a
    // step of 0.3 moves it 0.1.
    float way = std::min<float>(curHeight, m_speed * seconds + gravity / 2 * seconds * seconds);
    m_speed += gravity * seconds;
    curHeight.set(curHeight - way);
    owner().translate(-kUp * way);
  }

  Bound<float> curHeight, gravity;
  float m_speed = 0;
};

const ActionClass EnemyDead::description =
    ActionClass::of<EnemyDead, EnemyClipAction>("EnemyDead").FIELDS(EnemyDead, curHeight, gravity);

}  // namespace
