// Answers the helpers of all panels.
#pragma once

#include "ui/flow/ServerSwitches.h"
#include "ui/shell/panels/GameHelperInterface.h"

// Lets panel helpers reach the switches and the music through GameHelperInterface alone, without
// knowing the classes that answer.
class GameHelperUIInterface final : public GameHelperInterface {
 public:
  void playPanelMusic() override;
  bool IsGeneralControl() override { return ServerSwitches::IsGeneralControl(); }
  bool UseValidateUI() override { return ServerSwitches::UseValidateUI(); }
};
