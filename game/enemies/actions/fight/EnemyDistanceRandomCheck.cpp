// Tells whether the hero is as far away as the enemy wants him. The limits are drawn anew each time, so that several enemies do not
// stop at one point.
#include "engine/base/Random.h"
#include "game/enemies/actions/fight/DistanceAction.h"
#include "game/hero/camera/CameraFollow.h"

namespace {

struct CustomFloatRandom {
  Bound<float> min, max;
  float draw() const { return Random::range(min.get(), max.get()); }
  static const Record description;
};
const Record CustomFloatRandom::description =
    Record::of<CustomFloatRandom>("CustomFloatRandom").FIELDS(CustomFloatRandom, min, max);

class EnemyDistanceRandomCheck : public DistanceAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    std::tie(m_least, m_most) = std::minmax({minDistance.draw(), maxDistance.draw()});
    DistanceAction::onEnter();
  }

 private:
  void measure(float distance) override {
    storeResult.set(m_least <= distance && distance <= m_most && (!mustBeSeen || isSeen()));
    if (storeResult) raise(finishEvent);
  }

  bool isSeen() const {
    constexpr float kFigure = 0.8f;  // metres to each side; the alarm above its head has to be seen, too
    const CameraFollow& cameras = *CameraFollow::instance;
    float z = owner().position().z;
    return cameras.leftScreenSide + kFigure < z && z < cameras.rightScreenSide - kFigure;
  }

  CustomFloatRandom minDistance, maxDistance;
  bool mustBeSeen = false;  // the player has to see it, too
  Bound<bool> storeResult;
  float m_least = 0, m_most = 0;
};

const ActionClass EnemyDistanceRandomCheck::description =
    ActionClass::of<EnemyDistanceRandomCheck, DistanceAction>("EnemyDistanceRandomCheck")
        .FIELDS(EnemyDistanceRandomCheck, minDistance, maxDistance, storeResult, mustBeSeen);

}  // namespace
