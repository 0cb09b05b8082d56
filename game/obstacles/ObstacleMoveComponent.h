// A path of nodes on which an enemy enters.
#pragma once

#include "engine/base/Callback.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"
#include "leveldata/records/ObstacleMotionData.h"

class ObstacleMoveComponent : public Component {
 public:
  static const Class description;

  ObstacleMoveType moveType = ObstacleMoveType::直线移动;

  void Deserialize(const ObstacleMoveComponentData& record) { moveType = record.moveType; }

  void InitStraight(Object& /*target*/, Callback<> /*finished*/, Callback<> /*changed*/) {}
  void InitSplineCurve(Object& /*target*/, Callback<> /*finished*/, Callback<> /*changed*/) {}
  void OnStraightUpdate() {}
  void OnSplineCurveUpdate() {}
  Vec3 GetStartPosition(const Object& /*target*/) const { return Vec3(0); }
};
