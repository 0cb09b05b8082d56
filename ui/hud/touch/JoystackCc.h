// A knob that a finger pulls to the side to which the hero shall walk. No screen has one so far.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

struct Pointer;

class JoystackCc final : public Component {
 public:
  static const Class description;

  float MoveMaxDistance = 80;    // from its home
  float ActiveMoveDistance = 1;  // up to here it gives no direction

  Vec3 MovePosiNorm{0};  // the direction on the ground, of length 1 or 0

  void MiouseDown();  // back home, unless a finger is moving

  void onCreated() override;
  void onFirstFrame() override;
  void onFrame() override;

 private:
  void OnDrag(const Pointer& pointer);

  Vec3 Origin{0};
};
