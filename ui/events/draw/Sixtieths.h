// Counts sixtieths of a second. Wheels, lamps and cards advance once in each, so they take as long on a slow device.
//
//   for (int left = m_time.due(); left > 0; --left) turn();      // once a frame
#pragma once

#include "engine/base/Clock.h"

class Sixtieths {
 public:
  int due() {
    constexpr float kRounding = 0.001f;
    m_rest += Clock::delta() * 60;
    int whole = int(m_rest + kRounding);
    m_rest -= float(whole);
    return whole;
  }

 private:
  float m_rest = 0;
};

// Lets something happen in one of several such steps: the count goes from 0 to `speed` and begins again.
struct Pace {
  int speed = 0, count = 0;

  bool step() {  // true when it is due
    count = count + 1 > speed ? 0 : count + 1;
    return speed == count + 1;
  }
};
