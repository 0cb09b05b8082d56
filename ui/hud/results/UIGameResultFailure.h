// The end of a level that was lost, the panel "UIGameResultFailure".
#pragma once

struct GameOverMessage;

struct UIGameResultFailure {
  static void Show(bool /*isSuccess*/, const GameOverMessage& /*message*/) {}
};
