// Waits between frames, so that the game has as many frames a second as it is made for.
#pragma once

#include <chrono>

class Pace {
 public:
  explicit Pace(float speed) : m_speed(speed) {}  // 2 is twice as fast as real time; 0 never waits

  float nextFrame();  // waits for the next frame and answers the seconds since the last one

 private:
  using RealClock = std::chrono::steady_clock;
  float m_speed;
  RealClock::time_point m_last = RealClock::now();
};
