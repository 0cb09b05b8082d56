// The lobby of PK fights. Until it exists, the main menu opens.
#pragma once

#include "ui/menu/UIMain.h"

struct PKGameMainPanel {
  static void Show(bool /*isShow*/, int showIndex) { UIMain::Show(true, true, showIndex, true); }
};
