// Where a monster stands, and by how much it was hurt.
#pragma once

#include "engine/math/Math.h"

struct Monster {
  Vec3 Pos{0};
  int HurtedValue = 0;
};
