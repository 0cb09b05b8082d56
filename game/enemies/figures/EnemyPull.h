// The way of an enemy whom the hero pulls toward himself.
#pragma once

#include "engine/scene/Object.h"

class EnemyPull {
 public:
  void begin(const Object& enemy, Vec3 target, float accelerate);
  void end() { m_isMoving = false; }
  bool isMoving() const { return m_isMoving; }
  float step(Object& enemy, float seconds);  // answers by how much it has risen

 private:
  Vec3 m_target{0}, m_direction{0};
  float m_speed = 0, m_accelerate = 0;
  bool m_isMoving = false;
};
