// The end of a level. It does not exist yet.
#pragma once

struct GameOverMessage;

struct UIGameResult {
  static void Show(const GameOverMessage& /*message*/, bool /*isSuccess*/) {}
};
