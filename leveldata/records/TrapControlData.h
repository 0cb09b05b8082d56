// A trap. It starts when the hero comes near or enters its box.
#pragma once

#include "leveldata/records/PlacedData.h"

enum class TrapActiveType { 距离, 触发器 };  // distance, box
const Names& names(TrapActiveType);

struct TrapControlData : PlacedData {
  int trapId = 0;
  TrapActiveType activeType = TrapActiveType::距离;
  float activeDis = 0;  // distance of the hero
  int attack = 0;
  Vec3 colliderCenter{0}, colliderSize{0};
  float interval = 0, speed = 0, angle = 0, accelerate = 0, totalTime = 0;
  std::vector<float> dropTimes;  // seconds

  bool hasTrigger() const { return activeType == TrapActiveType::触发器; }

  static const Record description;
};
