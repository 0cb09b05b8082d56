// Starts the camera shot that belongs to the entrance of this enemy.
#include "game/enemies/actions/EnemyAction.h"
#include "game/enemies/figures/Enemy.h"

namespace {

class EnemyInpendentCamera : public EnemyAction {
 public:
  static const ActionClass description;
  void onEnter() override { enemy().ShowIndependentCamera(isCameraAnimPlaying.variable()); }

 private:
  Bound<bool> isCameraAnimPlaying;  // true as long as the shot lasts
};

const ActionClass EnemyInpendentCamera::description =
    ActionClass::of<EnemyInpendentCamera, EnemyAction>("EnemyInpendentCamera")
        .field("isCameraAnimPlaying", &EnemyInpendentCamera::isCameraAnimPlaying);

}  // namespace
