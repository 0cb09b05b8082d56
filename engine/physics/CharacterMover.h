// Moves its object against solid colliders and slides along them: an upright capsule without weight. For
// triggers to see it, the object needs a collider as well.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class CharacterMover : public Component {
 public:
  static const Class description;

  void move(Vec3 by);

  Vec3 centre{0, 1, 0};
  float radius = 0.5f;
  float height = 2;  // both round ends included
};
