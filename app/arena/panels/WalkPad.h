// The part of the screen on which a finger makes the hero walk: the player holds its left or right side, or drags to the
// left or right.
#pragma once

#include "engine/scene/Component.h"

class WalkPad : public Component {
 public:
  static const Class description;

  float direction() const { return m_direction; }  // 1 to the right, -1 to the left, 0 without a finger

  void onPointerDown(const Pointer& finger) override { follow(finger); }
  void onDrag(const Pointer& finger) override { follow(finger); }
  void onPointerUp(const Pointer&) override { m_direction = 0; }
  void onDisabled() override { m_direction = 0; }

 private:
  void follow(const Pointer& finger);

  float m_direction = 0;
};
