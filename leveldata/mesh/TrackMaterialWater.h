// The material of open water. Its texture moves slowly forward and back.
#pragma once

#include "leveldata/mesh/TrackMaterial.h"

class TrackMaterialWater : public TrackMaterial {
 public:
  static const Class description;

  float WaterTextureLen = 64, WaterTextureWidth = 64;  // size of the texture on the water
  Vec2 WaterSpeed{0.1f, 0.05f};                        // in textures a second

  void DynamicMaterial() override;
};
