#include "engine/scene/Class.h"

// Marks obstacles for whoever lays them out.
struct BounceObstacleFixCollider final : Component {
  static const Class description;
};
const Class BounceObstacleFixCollider::description =
    Class::of<BounceObstacleFixCollider>("BounceObstacleFixCollider");
