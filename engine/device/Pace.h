// Holds the frame loop to the rate that the game is made for.
#pragma once

#include <chrono>

class Pace {
 public:
  explicit Pace(float speed) : m_speed(speed) {}  // times as fast as real time; 0: never waits

  float nextFrame();  // returns when it is due, with the seconds since the last one

 private:
  using RealClock = std::chrono::steady_clock;
  float m_speed;
  RealClock::time_point m_last = RealClock::now();
};
