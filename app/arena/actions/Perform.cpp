// Sets a trigger of the animator. The action ends when the state of the same name has played once.
#include "engine/animation/Animator.h"
#include "engine/graph/GraphAction.h"

namespace {

class Perform : public GraphAction {
 public:
  static const ActionClass description;

  void onPrepare() override { m_animator = owner().get<Animator>(); }
  void onEnter() override { m_animator->setTrigger(state); }
  void onFrame() override {
    Animator::Playing playing = m_animator->current();
    if (playing.name == state && playing.normalizedTime >= 1) finish();
  }
  void onLeave() override { m_animator->resetTrigger(state); }

 private:
  std::string state;
  Ref<Animator> m_animator;
};

const ActionClass Perform::description = ActionClass::of<Perform>("Perform").field("state", &Perform::state);

}  // namespace
