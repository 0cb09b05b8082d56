// A place where a camera of its own shows a story. There is none yet.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

struct RoadIndependentCameraData;

class RoadIndependentCamera final : public Component {
 public:
  static const Class description;

  int ID = 0;
  int triggerType = 0;  // 0: the hero starts it, 1: an enemy
  void Deserialize(const RoadIndependentCameraData&) {}
  void TriggerResult(Vec3 /*position*/) {}
};
