// What the helpers of all panels ask of the rest of the UI. It is installed while the managers start.
#pragma once

#include <memory>

#include "engine/base/Global.h"

struct GameHelperInterface {
  virtual ~GameHelperInterface() = default;
  virtual void playPanelMusic() = 0;    // the short sound of a panel that opens
  virtual bool IsGeneralControl() = 0;  // the server's switch for offers
  virtual bool UseValidateUI() = 0;     // plain payment panels, for whoever reviews the game
};

struct GameHelperUIController {
  static inline Global<std::shared_ptr<GameHelperInterface>> GameHelperUI;
};
