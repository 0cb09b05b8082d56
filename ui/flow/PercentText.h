// The text beside a loading bar: a share from 0 to 1 as a whole number, in a pattern such as "{0}%".
#pragma once

#include <cmath>

#include "engine/base/Format.h"

inline std::string percentText(const std::string& pattern, float share) {
  return fillIn(pattern, int(std::nearbyint(share * 100)));  // halves go to the even neighbour
}
