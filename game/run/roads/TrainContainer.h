// The part of a level that is fought on a train. There is none yet.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class ObstacleGroup;

class TrainContainer final : public Component {
 public:
  static const Class description;
  static inline Singleton<TrainContainer> instance;

  Vec3 StartPos{0}, EndPos{0};
  bool HasEnemyFields() const { return false; }
  float GetCurSpeed() const { return 0; }
  void DeserializeObstacleGroupData(ObstacleGroup&) {}
  void Recycle() {}
};
