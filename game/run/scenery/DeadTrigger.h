// A zone in which the hero falls to his death. It harms nobody yet.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class DeadTrigger final : public Component {
 public:
  static const Class description;

  Vec3 resurrectPosition{0};
};
