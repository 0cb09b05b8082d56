// Plays dialogues. It does not exist yet, and whoever waits for the end of one hears at once that there was none.
#pragma once

#include "engine/base/Callback.h"
#include "engine/math/Math.h"

struct UISpeak {
  static bool Show(int /*speakId*/, const Callback<bool>& callback = {}, const std::string& /*key*/ = {},
                   const Callback<int>& callbackProgress = {}, int /*soundID*/ = -1) {
    callback(false);
    callbackProgress(-1);
    return false;
  }
  static bool ShowStory(int speakId, const Callback<bool>& callback, const std::string& key = {}) {
    return Show(speakId, callback, key);
  }
  // An offer of wings with a dialogue; the callbacks hear of its end, and when it covers the screen.
  static bool ShowPush_WingSpecial(const Callback<bool>& callback, const Callback<>& /*callbackWing*/,
                                   Vec3 /*screenPos*/) {
    callback(false);
    return false;
  }
  static void Hide() {}
};
