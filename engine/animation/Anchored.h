// A component whose object stands relative to an anchor, which may move: a widget on a panel that gets another size.
#pragma once

#include "engine/math/Math.h"

struct Anchored {
  virtual ~Anchored() = default;
  virtual Vec2 origin() = 0;  // the anchor, in the space of the object's parent
};
