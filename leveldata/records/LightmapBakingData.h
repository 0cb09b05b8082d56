// Light of a road and its scenery that was calculated in advance: for each renderer, its lightmap and its place there.
#pragma once

#include "engine/base/Record.h"

struct LightmapBakingData {
  int lightmapIndex = 0;
  Vec4 lightmapTilingOffset{0};  // scale x and y, offset x and y

  static const Record description;
};

// All renderers of one piece of scenery.
struct LightmapBakingArrayData {
  std::vector<LightmapBakingData> lightmapBakingData;

  static const Record description;
};

// A road with one of its scenery schemes.
struct RoadBakingData {
  int buildId = 0;
  std::vector<LightmapBakingData> roadBakingData;
  std::vector<LightmapBakingArrayData> buildBakingData;

  static const Record description;
};
