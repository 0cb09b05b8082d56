// The end of an endless run. It does not exist yet.
#pragma once

struct GameOverUI {
  static void Hide() {}
};
