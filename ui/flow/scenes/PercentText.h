// The text beside a loading bar: a share from 0 to 1 as a whole number, in a pattern such as "{0}%".
#pragma once

#include <cmath>

#include "engine/base/Format.h"

inline std::string percentText(const std::string& pattern, float share) {
  float percent = std::round(share * 100'000) / 1000;    // without what makes a float differ from 0.855
  return fillIn(pattern, int(std::nearbyint(percent)));  // halves go to the even neighbour
}
