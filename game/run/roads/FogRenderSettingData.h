// One of the fogs among which a road chooses.
#pragma once

#include "engine/base/Record.h"
#include "engine/render/Atmosphere.h"

struct FogRenderSettingData {
  Rgba fogColor{0.5f, 0.5f, 0.5f, 1};
  float fogDensity = 0.01f;
  FogMode fogMode = FogMode::Linear;
  float fogStartDistance = 0, fogEndDistance = 300;

  static const Record description;
};
