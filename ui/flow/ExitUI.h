// Asks whether the player wants to leave the game.
#pragma once

#include "ui/shell/remote/IptvPanel.h"

class ExitUI final : public IptvPanel {
 public:
  static const Class description;

  void OnSure();
  void OnCancel();
  void OnClose() override { OnCancel(); }
};
