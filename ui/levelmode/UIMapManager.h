// The map of levels. Until it exists, the main menu opens.
#pragma once

#include "ui/menu/UIMain.h"

struct UIMapManager {
  static void ShowMap() { UIMain::Show(true, true, 0, true); }
};
