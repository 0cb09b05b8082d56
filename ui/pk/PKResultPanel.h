// The end of a PK fight. Until it exists, the way leads back to the menu.
#pragma once

#include "ui/flow/WQUIInterface.h"

struct PKResultPanel {
  static void Show() {
    if (WQUIInterface::instance->PauseGame()) WQUIInterface::instance->GoToMenuScenePKMainPanel();
  }
  static void Hide() {}
};
