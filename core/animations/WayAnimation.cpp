/*
 * Turns time into a passed part of the way. setOut begins at 0, and onUpdate then moves and either
 * arrives or shows.
 */
#include "core/animations/WayAnimation.h"

const Class WayAnimation::description =
    Class::of<WayAnimation, WQAnimation>("WayAnimation").FIELDS(WayAnimation, startSpeed, accelerate);

void WayAnimation::setOut(float speed) {
  m_speed = speed;
  m_covered = 0;
  m_length = length();
  showAt(0);
}

void WayAnimation::onUpdate(float deltaTime) {
  move(deltaTime);
  hasArrived() ? arrive() : showAt(m_covered / m_length);
}

// In Steps, a speed of 2 with acceleration 0.1 becomes 2.2 and covers 2.2, whatever deltaTime is.
void WayAnimation::advance(float deltaTime, float acceleration) {
  bool inSeconds = m_pace == Pace::Seconds;
  m_speed += acceleration * (inSeconds ? deltaTime : m_speed);
  m_covered += m_speed * (inSeconds ? deltaTime : 1);
}

void WayAnimation::showAt(float passed) {
  m_passed = passed;
  show();
}
