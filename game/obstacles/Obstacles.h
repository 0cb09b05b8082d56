// Stands on each road, and switches on the scheme and the decoration that the run has chosen among those of the road.
#pragma once

#include "engine/scene/Component.h"

class Obstacles : public Component {
 public:
  static const Class description;

  std::vector<Ref<Object>> obstacle;  // all schemes, each an object with an `ObstacleGroup`
  std::vector<Ref<Object>> build;     // all decorations, each an object with a `BuildGroup`

  void SetObstacleID(int /*obstacleId*/, int /*buildId*/) {}  // both counted from 1
  void OnDisableObstacle() {}           // gives everything back, and then the road itself
  std::string GetObstacleName() const;  // of the road and its present scheme
};
