// Where an object of a scheme stands, relative to its parent there.
#pragma once

#include "engine/base/Record.h"

struct PlacedData {
  Vec3 localPosition{0};
  Quat localRotation;
  Vec3 localScale{0};

  static const Record description;
};
