/*
 * Turns a way and a height into speeds that `advance` lowers step by step.
 */
#include "game/hero/action/Knockback.h"

#include <algorithm>

void Knockback::begin(float seconds, float way, float height) {
  *this = {};
  if (seconds <= 0) return;  // a figure without such a clip stays where it is
  m_duration = seconds;
  // Slowing evenly to rest halves the mean speed, hence the 2: a way of 2 in 0.5 seconds starts at
  // 8 and loses 16 a second.
  m_speed = 2 * way / seconds;
  m_slowing = m_speed / seconds;
  float half = seconds / 2;
  m_gravity = 2 * height / (half * half);
  m_climb = m_gravity * half;
}

void Knockback::advance(float seconds) {
  float step = std::min(seconds, m_duration - m_time);
  m_time += seconds;
  m_rise = step * m_climb - step * step * m_gravity / 2;
  m_climb -= step * m_gravity;
  m_speed = isOver() ? 0 : m_speed - step * m_slowing;
}
