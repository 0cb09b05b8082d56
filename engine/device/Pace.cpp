/*
 * Sleeps until the next frame is due and returns the measured time in game seconds, limited to the
 * longest frame.
 */
#include "engine/device/Pace.h"

#include <algorithm>
#include <thread>

#include "engine/base/Clock.h"

float Pace::nextFrame() {
  if (m_speed <= 0) return Clock::kFixedStep;
  using Seconds = std::chrono::duration<float>;
  // At speed 2 the sleep lasts half a fixed step, and the measured time is doubled again below, so
  // the game still sees about one step.
  std::this_thread::sleep_until(
      m_last + std::chrono::duration_cast<RealClock::duration>(Seconds(Clock::kFixedStep / m_speed)));
  auto now = RealClock::now();
  float measured = Seconds(now - std::exchange(m_last, now)).count() * m_speed;
  return std::min(measured, Clock::kLongestFrame);
}
