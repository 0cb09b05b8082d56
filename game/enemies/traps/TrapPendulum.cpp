/*
 * Swings a trap from its middle out to the reach and back, then the same on the other side.
 * m_angle is measured from the middle and m_side gives its sign, so both sides share one
 * calculation.
 */
#include "game/enemies/traps/TrapPendulum.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"

const Class TrapPendulum::description = Class::of<TrapPendulum, TurningTrap>("TrapPendulum");

void TrapPendulum::Init() {
  TurningTrap::Init();
  m_reach = std::abs(data().angle);
  m_slowing = std::abs(data().accelerate);
  // Reach 45 and slowing 90 give 1 second each way and a starting speed of 90. Without slowing the
  // speed is constant, and only the angle ends a swing.
  m_swingTime = m_slowing > 0 ? std::sqrt(2 * m_reach / m_slowing) : std::numeric_limits<float>::infinity();
  m_side = data().angle < 0 ? -1 : 1;
  m_angle = 0;
  leaveMiddle();
}

void TrapPendulum::leaveMiddle() {
  m_isOutward = true;
  m_time = 0;
  m_speed = m_slowing > 0 ? 2 * m_reach / m_swingTime : data().speed;
}

void TrapPendulum::turnBack() {
  m_isOutward = false;
  m_time = 0;
  m_angle = m_reach;
  m_speed = m_slowing > 0 ? 0 : -data().speed;
}

// The clock absorbs the errors of the steps: no swing takes longer than it should.
void TrapPendulum::OnUpdate() {
  if (m_reach == 0) return;
  float time = Clock::delta();
  m_time += time;
  m_angle += m_speed * time - m_slowing / 2 * time * time;
  m_speed -= m_slowing * time;
  if (m_isOutward && (m_angle >= m_reach || m_time >= m_swingTime)) {
    turnBack();
  } else if (!m_isOutward && (m_angle <= 0 || m_time >= m_swingTime)) {
    m_side = -m_side;
    // At constant speed the overshoot carries over: -2 on one side becomes 2 on the other.
    m_angle = m_slowing > 0 ? 0 : -m_angle;
    leaveMiddle();
  }
  turnTo(m_side * m_angle);
}
