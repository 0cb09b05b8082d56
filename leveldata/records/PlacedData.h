// Where an object of a scheme stands, relative to its parent there.
#pragma once

#include "engine/base/Record.h"

class Transform;

struct PlacedData {
  Vec3 localPosition{0};
  Quat localRotation;
  Vec3 localScale{0};

  void place(Transform& object) const;        // puts it there
  void readPlaceOf(const Transform& object);  // where it stands now

  static const Record description;
};
