// The pause of a run, the panel "GamePausePanel": goes on or gives up.
#pragma once

struct PauseUI {
  static void Show() {}
};
