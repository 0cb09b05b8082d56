// A zone into which the hero falls. Whoever wants to know hears of it.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class DeadTrigger final : public Component {
 public:
  static const Class description;

  Vec3 resurrectPosition{0};  // where he comes back, relative to the zone

  Vec3 GetResurrectPosition() const;

  void onContactEnter(Collider& other) override;
};
