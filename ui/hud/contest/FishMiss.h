// Says for a moment that a fish has got away, and is gone.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class FishMiss final : public Component {
 public:
  static const Class description;

  void init(Vec3 position);  // beside the other widgets of its parent

  Vec3 m_vec3offsetBefore{0};                  // from the fish to the words
  Vec3 m_vec3Offset{0}, m_vec3OffsetAfter{0};  // nothing uses them
};
