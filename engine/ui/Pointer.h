// What an event tells a widget about the finger or the remote control that caused it. The mouse counts as a finger
// while its button is down.
#pragma once

#include "engine/base/Clock.h"
#include "engine/math/Math.h"
#include "engine/scene/Object.h"
#include "engine/ui/PressSeries.h"

struct Pointer {
  static constexpr int kRemote = -1;

  int finger = 0;    // its number, or `kRemote`
  Vec2 position{0};  // pixels from the lower left corner of the screen
  Vec2 delta{0};     // pixels that it has moved since the last frame
  Vec2 pressedAt{0};
  double since = Clock::realTime();              // when it was pressed
  double began = PressSeries::taps.began();      // when the first of these quick presses was
  double playBegan = PressSeries::play.began();  // the same for whoever plays
  Ref<Object> pressed;  // the object that the finger touched first; it may be a small part of the widget
  Ref<Object> over;     // the object under the finger now
};
