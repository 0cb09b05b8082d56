// Answers the helpers of all panels.
#pragma once

#include "ui/shell/panels/GameHelperInterface.h"

class GameHelperUIInterface final : public GameHelperInterface {
 public:
  void playPanelMusic() override;
  bool IsGeneralControl() override { return false; }
  bool UseValidateUI() override { return true; }
};
