// The light in the scene and the air between things.
#pragma once

#include "engine/base/Names.h"
#include "engine/math/Math.h"

enum class FogMode { Linear, Exponential, ExponentialSquared };
const Names& names(FogMode);

struct Fog {
  bool isOn = false;
  Rgba colour{0.5f, 0.5f, 0.5f, 1};
  FogMode mode = FogMode::ExponentialSquared;
  float density = 0.01f;
  float start = 0, end = 300;  // for linear fog
};

// Dusk: a low warm lamp from the front, a cool sky, and a little of the floor's warmth from below.
struct Light {
  Vec3 direction{-0.45f, -0.8f, 0.35f};
  Rgba lamp{1.0f, 0.82f, 0.6f, 1};
  Rgba sky{0.50f, 0.56f, 0.78f, 1};
  Rgba ground{0.36f, 0.28f, 0.34f, 1};
  Rgba rim{0.45f, 0.5f, 0.75f, 1};
  float shadowDistance = 45;  // from the camera; 0 for no shadows
};

namespace Atmosphere {

inline Fog fog;
inline Light light;

inline void reset() {
  fog = {};
  light = {};
}

}  // namespace Atmosphere
