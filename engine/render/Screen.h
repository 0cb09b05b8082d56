// The size of what the game is drawn on; also without drawing, since rules measure the screen's edges.
#pragma once

#include <algorithm>

#include "engine/math/Math.h"

namespace Screen {

// Panels are laid out for a screen of this many units. On one of another shape they have more room on one side.
constexpr Vec2 kReference{1280, 720};
inline Vec2 pixels = kReference;

inline float aspect() {
  return pixels.x / pixels.y;
}

inline float unitsPerPixel() {
  Vec2 scale = kReference / pixels;
  return std::max(scale.x, scale.y);  // so that the whole reference fits
}

inline Vec2 units() {
  return pixels * unitsPerPixel();
}

}  // namespace Screen
