// Lets go of the hero with a last hit.
#include "game/enemies/actions/EnemyAction.h"
#include "game/enemies/actions/fight/HurtTypeNames.h"
#include "game/enemies/figures/Enemy.h"

namespace {

class EnemyPushEnd : public EnemyAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    // The hold ends and the hit is handed over in a single call on entry. The action then finishes
    // at once, so the graph does not have to wait for it.
    PlayerControl::instance->StopEnemyPush(enemy(), hurtType, damage);
    finish();
  }

 private:
  HurtType hurtType = HurtType::普通受伤;
  Bound<float> damage;
};

const ActionClass EnemyPushEnd::description =
    ActionClass::of<EnemyPushEnd, EnemyAction>("EnemyPushEnd").FIELDS(EnemyPushEnd, hurtType, damage);

}  // namespace
