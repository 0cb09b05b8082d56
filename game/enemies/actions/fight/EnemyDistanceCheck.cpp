// Tells when the hero is so far away as the enemy wants him, once it stands in its field.
#include "game/enemies/actions/fight/DistanceAction.h"

namespace {

class EnemyDistanceCheck : public DistanceAction {
 public:
  static const ActionClass description;

 private:
  void measure(float distance) override {
    if (isInField && minDistance <= distance && distance <= maxDistance) raise(finishEvent);
  }

  Bound<float> minDistance, maxDistance;
  Bound<bool> isInField;
};

const ActionClass EnemyDistanceCheck::description =
    ActionClass::of<EnemyDistanceCheck, DistanceAction>("EnemyDistanceCheck")
        .FIELDS(EnemyDistanceCheck, minDistance, maxDistance, isInField);

}  // namespace
