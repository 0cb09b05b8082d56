// Open water whose texture drifts there and back.
#pragma once

#include "leveldata/mesh/TrackMaterial.h"

class TrackMaterialWater : public TrackMaterial {
 public:
  static const Class description;

  float WaterTextureLen = 64, WaterTextureWidth = 64;  // units of one pass, along and across
  Vec2 WaterSpeed{0.1f, 0.05f};                        // texture widths a second

  void DynamicMaterial() override;
};
