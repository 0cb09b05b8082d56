/*
 * Moves a pulled enemy straight to its target, from rest and ever faster, as long as step() is
 * called.
 */
#include "game/enemies/figures/EnemyPull.h"

void EnemyPull::begin(const Object& enemy, Vec3 target, float accelerate) {
  m_target = target;
  m_direction = normalized(target - enemy.position());
  m_speed = 0;
  m_accelerate = accelerate;
  m_isMoving = true;
}

float EnemyPull::step(Object& enemy, float seconds) {
  Vec3 from = enemy.position();
  Vec3 to = from + m_direction * (m_speed * seconds + m_accelerate / 2 * seconds * seconds);
  m_speed += m_accelerate * seconds;
  // A remainder that points backward means overshoot, so the enemy lands exactly on the target.
  if (glm::dot(m_target - to, m_direction) <= 0) {
    to = m_target;
    m_isMoving = false;
  }
  enemy.setPosition(to);
  return to.y - from.y;
}
