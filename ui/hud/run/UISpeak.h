// Plays dialogues. It does not exist yet.
#pragma once

struct UISpeak {
  static void Hide() {}
};
