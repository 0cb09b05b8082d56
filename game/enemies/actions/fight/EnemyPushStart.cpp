// Takes hold of the hero if he stands near enough. From then on he moves with the push point.
#include "game/enemies/actions/EnemyAction.h"
#include "game/hero/control/PlayerControl.h"

namespace {

class EnemyPushStart : public EnemyAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    PlayerControl::instance->StartEnemyPush(enemy(), pushPoint, minOffset);
    finish();
  }

 private:
  Bound<Ref<Object>> pushPoint;
  Bound<float> minOffset;  // how far he may stand before that point
};

const ActionClass EnemyPushStart::description =
    ActionClass::of<EnemyPushStart, EnemyAction>("EnemyPushStart")
        .FIELDS(EnemyPushStart, pushPoint, minOffset);

}  // namespace
