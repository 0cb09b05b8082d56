// The size of the screen. It is known even when nothing is drawn, because rules measure distances to its edges.
#pragma once

#include <algorithm>

#include "engine/math/Math.h"

namespace Screen {

// Panels are laid out for a screen of this size in units. A screen of another shape has more units on one side.
constexpr Vec2 kReference{1280, 720};
inline Vec2 pixels = kReference;

inline float aspect() {
  return pixels.x / pixels.y;
}

inline float unitsPerPixel() {
  Vec2 scale = kReference / pixels;
  return std::max(scale.x, scale.y);  // the whole reference size has to fit on the screen
}

inline Vec2 units() {
  return pixels * unitsPerPixel();
}

}  // namespace Screen
