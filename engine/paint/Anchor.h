// Places on a rectangle by name: where a widget hangs on its parent, and where a text stands in its box.
#pragma once

#include "engine/base/Names.h"
#include "engine/math/Math.h"

enum class Anchor {
  Center,
  Left,
  Right,
  Top,
  Bottom,
  TopLeft,
  TopRight,
  BottomLeft,
  BottomRight,
  Stretch,
  StretchTop,
  StretchMiddle,
  StretchBottom,
  StretchLeft,
  StretchCenter,
  StretchRight,
  Custom,  // set as two points
};
const Names& names(Anchor);

// As fractions of the rectangle, from its lower left. Both points are one but where it stretches.
struct AnchorPoints {
  Vec2 min{0.5f}, max{0.5f};
  bool operator==(const AnchorPoints&) const = default;
};
AnchorPoints pointsOf(Anchor anchor);
Anchor anchorOf(const AnchorPoints& points);
