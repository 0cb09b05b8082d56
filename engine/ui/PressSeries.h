// Quick presses in one place, by a finger or by the confirm key, belong together: whoever goes on with them means what was there when
// he began, and has not seen what came meanwhile.
#pragma once

#include <vector>

#include "engine/base/Global.h"
#include "engine/math/Math.h"

class PressSeries {
 public:
  static PressSeries taps;  // its pauses count from press to press, however long each one is
  static PressSeries play;  // its pauses count from release to press: whoever plays calmly goes on, too

  static constexpr Vec2 kKey{-1000, -1000};  // the place of the confirm key; no finger gets there

  explicit PressSeries(double pause) : m_pause(pause) {}

  // Somebody presses there, in canvas units. Answers when the first press of the series began; real seconds.
  double follow(Vec2 place);

  double began();  // the same of the last press; the present time if he has paused since

 private:
  struct Series {
    Vec2 place;
    double began, last;  // real seconds
  };

  void forgetEnded();

  double m_pause;  // seconds, which end a series
  Global<std::vector<Series>> m_all;
};
