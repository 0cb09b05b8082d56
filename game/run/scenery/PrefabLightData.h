// The light of a template of scenery, for tools: one entry for each of its renderers.
#pragma once

#include "engine/base/Record.h"

struct PrefabLightData {
  std::string prefabName;
  std::vector<int> lightmapIndex{1};
  std::vector<Vec4> lightmapScaleOffset{Vec4(0)};

  PrefabLightData clone() const { return *this; }

  static const Record description;
};
