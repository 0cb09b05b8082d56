// The cannon below the ship. It turns where the player wants, and aims ahead of a fish.
#pragma once

#include "engine/scene/Object.h"
#include "engine/scene/Template.h"

class LakeFish;

class LakeCannon final : public Component {
 public:
  static const Class description;

  // Set by the layout.
  Asset<Template> m_ball;
  Ref<Object> m_barrel, m_muzzle;
  float m_turnSpeed = 75;  // degrees a second, by keys
  float m_widest = 80;     // degrees to both sides of straight down

  void turn(float direction, float seconds);  // below 0 to the left
  void aimAt(Vec3 place);
  void aimAhead(const LakeFish& fish, float speed);  // so that a ball of this speed meets it

  void shoot(int number, float angles, float speed, int type, int effect);

  void onCreated() override { setAngle(0); }

 private:
  void setAngle(float degrees);
  float m_angle = 0;  // to the right of straight down
};
