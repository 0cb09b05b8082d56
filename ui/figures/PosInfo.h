// How a figure stands on a panel. A layout says it below the component: <petPos size="1.5" pos="0 0.2 0" rotate="0 30 0"/>
#pragma once

#include "engine/base/Record.h"
#include "engine/math/Math.h"

class Object;

struct PosInfo {
  static const Record description;
  float size = 1;
  Vec3 pos{0}, rotate{0};

  void applyTo(Object& object) const;
};
