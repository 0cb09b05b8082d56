// Offers a dead hero to go on, the panel "PushPanel".
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Global.h"

struct PushUI {
  static inline Global<bool> canPlayVideo{true};                // it may offer a video, once in a run
  static void Show(const Callback<>& callBack) { callBack(); }  // runs when the player does not go on
  static void Hide(bool /*destroy*/) {}
};
