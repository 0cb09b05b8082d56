// The size of what the game is drawn on; also without drawing, since rules measure the screen's edges.
#pragma once

#include "engine/math/Math.h"

namespace Screen {

constexpr Vec2 kUsual{1280, 720};
inline Vec2 pixels = kUsual;

inline float aspect() {
  return pixels.x / pixels.y;
}

}  // namespace Screen
