// A button that something moves, and the times at which it begins to.
#pragma once

#include "tests/support/EngineTest.h"

class TweenTest : public EngineTest {
 protected:
  Object& object = Object::create("button");

  // The times at which something is out of its place again, after having stood there.
  template <class Moved>
  std::vector<float> starts(float seconds, Moved moved) {
    std::vector<float> times;
    bool was = moved();
    for (int frame = 1; frame <= int(seconds / 0.02f); ++frame) {
      step();
      if (!was && moved()) times.push_back(frame * 0.02f);
      was = moved();
    }
    return times;
  }

  // A wait ends with the frame after it.
  static auto about(float seconds) { return testing::FloatNear(seconds, 0.11f); }
};
