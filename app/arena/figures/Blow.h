// What one strike does to the figure that it hits. The template of a figure lists its blows.
#pragma once

#include "engine/base/Record.h"

struct Blow {
  float damage = 10;
  float push = 2;        // metres a second, away from the striker
  float lift = 0;        // metres a second upward; above 0 the figure flies in an arc and falls
  float weight = 0.25f;  // 0 to 1; a heavy blow stops the clock longer and shakes the camera more
  static const Record description;
};
