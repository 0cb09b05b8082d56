// Moves its object as an upright capsule, which solid colliders stop and which slides along them. Triggers notice the
// object only if it also has a collider.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class CharacterMover : public Component {
 public:
  static const Class description;

  void move(Vec3 by);

  Vec3 centre{0, 1, 0};
  float radius = 0.5f;
  float height = 2;  // with both round ends
};
