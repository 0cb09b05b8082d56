// What the player sees during a run. It does not exist yet.
#pragma once

#include "engine/base/Global.h"

struct GameRunUI {
  static inline Global<int> s_pushItemID{-1};  // what the player tries out in this run; -1 for nothing
  static void Hide() {}
};
