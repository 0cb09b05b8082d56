/*
 * Begin starts a chain of timed parts, and goOn, called once a frame, holds or releases the
 * direction and moves on to the next part.
 */
#include "app/players/RollKeys.h"

#include "engine/base/Clock.h"

namespace {

constexpr float kTap = 0.04f;  // seconds; a key is held for one frame at least
enum Part { Nothing, Pause, Press, SecondPause, SecondPress, Rolling };

}  // namespace

void RollKeys::begin(float side) {
  m_side = side;
  m_part = Pause;
  m_left = kTap;
}

void RollKeys::goOn(Controls& controls) {
  controls.walk(m_part == Press || m_part == SecondPress ? m_side : 0);
  m_left -= Clock::realDelta();
  // Ends at the frame nearest to the time: with frames of 0.02 s, a tap of 0.04 s takes two.
  if (m_left > Clock::realDelta() / 2) return;
  m_part = m_part == Rolling ? Nothing : m_part + 1;
  m_left = m_part == Rolling ? m_roll : kTap;
}
