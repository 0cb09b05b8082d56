/*
 * Cuts a flight into steps: after `begin`, `waits` uses up the delay, and `advance` then answers
 * the move for each step.
 */
#include "game/hero/action/Jump.h"

#include <algorithm>

// Without a time to fly, he lands at once.
void Jump::begin(const Arc& arc) {
  m_arc = arc;
  m_time = 0;
  if (!isFinite(arc.seconds) || arc.seconds <= 0) m_arc.seconds = m_arc.climb = 0;
  m_speed = m_arc.seconds > 0 ? way() / m_arc.seconds : Vec3(0);
}

Vec3 Jump::way() const {
  Vec3 way = m_arc.target - m_arc.start;
  return {way.x, 0, way.z};
}

bool Jump::waits(float seconds) {
  if (m_arc.delay <= 0) return false;
  m_arc.delay -= seconds;
  return true;
}

Vec3 Jump::advance(float seconds) {
  // The last step is cut to the time left: with 0.04 seconds left, a step of 0.1 moves him for
  // 0.04.
  float step = std::clamp(secondsLeft(), 0.0f, seconds);
  m_time += seconds;
  m_arc.climb -= step * m_arc.gravity;
  return (m_speed + kUp * m_arc.climb) * step;
}
