// Values that are drawn anew each time, between two that content sets.
#pragma once

#include "engine/base/Random.h"
#include "engine/base/Record.h"

struct FloatRandom {
  float min = 0, max = 0;
  float GetValue() const { return Random::range(min, max); }
  static const Record description;
};

struct IntRandom {
  int min = 0, max = 0;
  int GetValue() const { return Random::range(min, max + 1); }
  static const Record description;
};
