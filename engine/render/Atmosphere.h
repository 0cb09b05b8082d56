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
  float start = 0, end = 300;  // metres; only for linear fog
  // It covers nothing for a while. Without any fog, the graphics card would need new programs.
  bool isClear = false;
};

// The light of an evening: a low warm lamp from the front, a cool sky, and a weak warm light from the floor.
struct Light {
  Vec3 direction{-0.45f, -0.8f, 0.35f};
  Rgba lamp{0.88f, 0.7f, 0.48f, 1};
  Rgba sky{0.36f, 0.4f, 0.6f, 1};
  Rgba ground{0.27f, 0.2f, 0.27f, 1};
  Rgba rim{0.45f, 0.5f, 0.75f, 1};
  float shadowDistance = 27;  // from the camera; 0 for no shadows
};

// The colours of the sky above and at the horizon. `Sky` shows them.
struct SkyColours {
  Rgba high{0.08f, 0.09f, 0.25f, 1}, low{0.42f, 0.29f, 0.53f, 1};
};

namespace Atmosphere {

inline Fog fog;
inline Light light;
inline SkyColours sky;

inline void reset() {
  fog = {};
  light = {};
  sky = {};
}

}  // namespace Atmosphere
