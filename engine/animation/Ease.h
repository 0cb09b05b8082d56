// How something gets from one value to the next.
#pragma once

#include "engine/base/Names.h"

enum class Ease {
  Linear,
  InSine,
  OutSine,
  InOutSine,
  InQuad,
  OutQuad,
  InOutQuad,
  InCubic,
  OutCubic,
  InOutCubic,
  InBack,
  OutBack,  // a little too far first, or last
  OutElastic,
  OutBounce,
};
const Names& names(Ease);

// From 0 at 0 to 1 at 1; some leave that range on the way.
float eased(Ease ease, float t);
