// Lets the model grow or shrink, at once or after some time.
#include "engine/base/Clock.h"
#include "game/enemies/actions/EnemyAction.h"
#include "game/enemies/figures/Enemy.h"

namespace {

// Only sets the target scale on the enemy and finishes at once, without waiting for the model to
// reach it.
class EnemyModelScale : public EnemyAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    m_passed = 0;
    // Without a delay the change comes on entering, not a frame later. Otherwise the frames add up
    // their time until it reaches the delay.
    if (delay <= 0) change();
  }
  void onFrame() override {
    m_passed += Clock::delta();
    if (m_passed >= delay) change();
  }

 private:
  void change() {
    enemy().SetModelTargetScale(targetValue);
    finish();
  }

  Bound<float> delay, targetValue{1};
  float m_passed = 0;
};

const ActionClass EnemyModelScale::description =
    ActionClass::of<EnemyModelScale, EnemyAction>("EnemyModelScale")
        .FIELDS(EnemyModelScale, delay, targetValue);

}  // namespace
