// A scheme: all enemies, obstacles, pickups and triggers of a road. A road can have several; a run uses one.
#pragma once

#include "game/obstacles/ObstacleGroupBase.h"

struct ObstacleGroupData;

class ObstacleGroup : public ObstacleGroupBase {
 public:
  static const Class description;

  void CreateObstacleGroup(const ObstacleGroupData& /*data*/, bool /*isPlaying*/) {}
};
