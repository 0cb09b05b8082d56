// Keeps the guard up as long as the state lasts: blows from the front do no harm. So many of them break it.
#include "game/enemies/actions/EnemyAction.h"
#include "game/enemies/figures/Enemy.h"

namespace {

class EnemyGuard : public EnemyAction {
 public:
  static const ActionClass description;

  void onEnter() override { enemy().SetGuard(true); }
  void onFrame() override {
    if (enemy().stoppedBlows() >= strength) raise(brokenEvent);
  }
  void onLeave() override { enemy().SetGuard(false); }

 private:
  Bound<int> strength{1};
  GraphEvent brokenEvent;
};

const ActionClass EnemyGuard::description =
    ActionClass::of<EnemyGuard, EnemyAction>("EnemyGuard").FIELDS(EnemyGuard, strength, brokenEvent);

}  // namespace
