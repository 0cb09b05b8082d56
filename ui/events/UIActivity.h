// The map of activities. Until it exists, the main menu opens.
#pragma once

#include "ui/menu/UIMain.h"

struct UIActivity {
  static void Show() { UIMain::Show(true, true, 0, true); }
};
