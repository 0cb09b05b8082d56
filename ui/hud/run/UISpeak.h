// Plays dialogues. It does not exist yet, and whoever waits for the end of one hears at once that there was none.
#pragma once

#include "engine/base/Callback.h"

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
  static void Hide() {}
};
