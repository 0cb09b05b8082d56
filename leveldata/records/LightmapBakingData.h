// Baked light of a road and its scenery: where in which lightmap each renderer finds its own.
#pragma once

#include "engine/base/Record.h"

struct LightmapBakingData {
  int lightmapIndex = 0;
  Vec4 lightmapTilingOffset{0};  // scale, then offset

  static const Record description;
};

// One piece of scenery.
struct LightmapBakingArrayData {
  std::vector<LightmapBakingData> lightmapBakingData;

  static const Record description;
};

// A road with one of its decoration schemes.
struct RoadBakingData {
  int buildId = 0;
  std::vector<LightmapBakingData> roadBakingData;
  std::vector<LightmapBakingArrayData> buildBakingData;

  static const Record description;
};
