// The clock of a motion that lasts a known time. The last step is as long as the time that is left, so that the motion ends
// exactly where it should.
#pragma once

#include <algorithm>

struct MotionTime {
  float total = 0, passed = 0;

  bool isOver() const { return passed >= total; }
  // How long the next step is in a frame of so many seconds.
  float step(float seconds) {
    float step = std::min(seconds, total - passed);
    passed += seconds;
    return step;
  }
};
