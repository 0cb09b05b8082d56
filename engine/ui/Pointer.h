// A finger, the mouse while its button is down, or the remote control, as widgets are told of it.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Object.h"

struct Pointer {
  static constexpr int kRemote = -1;

  int finger = 0;    // `kRemote` for the remote control
  Vec2 position{0};  // pixels from the lower left of the screen
  Vec2 delta{0};     // since the last frame
  Vec2 pressedAt{0};
  Ref<Object> pressed;  // the very object that was touched, which may be a part of the widget
  Ref<Object> over;     // what lies under it now
};
