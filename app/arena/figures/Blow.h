// What one strike does to whom it meets. Figures list theirs in their templates, and clips strike by number.
#pragma once

#include "engine/base/Record.h"

struct Blow {
  float damage = 10;
  float push = 2;        // metres a second, away from the striker
  float lift = 0;        // and upward: who is lifted flies in an arc and falls
  float weight = 0.25f;  // 0 to 1: how long the clock stands still, how hard the stage shakes
  static const Record description;
};
