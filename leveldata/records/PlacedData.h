// The pose of an object, relative to its parent in the scheme.
#pragma once

#include "engine/base/Record.h"

class Transform;

struct PlacedData {
  Vec3 localPosition{0};
  Quat localRotation;
  Vec3 localScale{0};

  void place(Transform& object) const;        // gives the object this pose
  void readPlaceOf(const Transform& object);  // stores the present pose of the object

  static const Record description;
};
