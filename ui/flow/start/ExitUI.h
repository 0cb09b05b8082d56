// Asks whether the player wants to leave the game.
#pragma once

#include "ui/shell/panels/PanelNames.h"
#include "ui/shell/remote/IptvPanel.h"

class ExitUI final : public IptvPanel {
 public:
  static const Class description;
  static constexpr const char* Name = PanelNames::ExitGame;

  void OnSure();
  void OnCancel();
  void OnClose() override { OnCancel(); }
};
