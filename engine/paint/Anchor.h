// Names for places on a rectangle. They say where a widget lies on its parent, and where a text lies in its box.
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
  Custom,  // two points that have no name
};
const Names& names(Anchor);

// Two points of the rectangle, as shares of its size from its lower left corner. A widget is stretched from one to
// the other; if it is not stretched, they are equal.
struct AnchorPoints {
  Vec2 min{0.5f}, max{0.5f};
  bool operator==(const AnchorPoints&) const = default;
};
AnchorPoints pointsOf(Anchor anchor);
Anchor anchorOf(const AnchorPoints& points);
