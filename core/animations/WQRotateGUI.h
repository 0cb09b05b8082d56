// Turns its object without an end, or until it rests at an angle.
#pragma once

#include "engine/scene/Class.h"

class WQRotateGUI final : public Component {
 public:
  static const Class description;

  float Speed = 100;  // degrees in a second
  Vec3 Axis{0, 0, 1};

  void RotateFree();
  void RotateTo(float angle);
  void RotateTo(float angle, float newSpeed);
  // Turns once more for an angle below 180. Answers the angle at which it will rest.
  float RotateToAtLeastRound(float _angle, float newSpeed);

  void onCreated() override { origSpeed = Speed; }
  void onEnabled() override;
  void onFrame() override;

 private:
  float origSpeed = 0, angle = 0;
  float toAngle = 0, m_left = 0;  // degrees until it rests there
  bool freeRot = true;
};
