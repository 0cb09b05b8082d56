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
  OutBack,  // "in" first goes a little backward; "out" goes a little too far and returns
  OutElastic,
  OutBounce,
};
const Names& names(Ease);

// Gives 0 for 0 and 1 for 1. In between, some eases go below 0 or above 1.
float eased(Ease ease, float t);
