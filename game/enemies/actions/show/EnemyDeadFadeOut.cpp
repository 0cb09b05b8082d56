// A dead enemy fades. The hero gets its energy, and the level counts it.
#include "engine/base/Clock.h"
#include "game/enemies/actions/EnemyAction.h"
#include "game/enemies/figures/Enemy.h"

namespace {

// Entering does what must happen once, the energy and the mark on the enemy; the frames after it
// only lower the alpha from 1 to 0.
class EnemyDeadFadeOut : public EnemyAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    enemy().SetShaderType(1);
    enemy().isDeadFadeOut = true;
    enemy().PickupAngryEnergy();
    m_left = totalTime;
  }

  void onFrame() override {
    // With a totalTime of 0 the first frame comes to the event without dividing by it.
    if (m_left > 0) {
      // Stopping at 0 makes the last alpha exactly 0. The event follows a frame later.
      m_left = std::max(0.0f, m_left - Clock::delta());
      enemy().UpdateAlphaMaterials(m_left / totalTime);
    } else {
      raise(finishEvent);
    }
  }

  // Also undoes a fade that was cut short.
  void onLeave() override { enemy().UpdateAlphaMaterials(1); }

 private:
  Bound<float> totalTime;
  GraphEvent finishEvent;
  float m_left = 0;
};

const ActionClass EnemyDeadFadeOut::description =
    ActionClass::of<EnemyDeadFadeOut, EnemyAction>("EnemyDeadFadeOut")
        .FIELDS(EnemyDeadFadeOut, totalTime, finishEvent);

}  // namespace
