// Offers a dead hero to go on. It does not exist yet.
#pragma once

#include "engine/base/Global.h"

struct PushUI {
  static inline Global<bool> canPlayVideo{true};  // it may offer a video, once in a run
  static void Hide(bool /*destroy*/) {}
};
