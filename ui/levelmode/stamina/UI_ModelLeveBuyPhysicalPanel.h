// Sells stamina. So far there is no such panel, and nothing opens.
#pragma once

struct UI_ModelLeveBuyPhysicalPanel {
  static void Show() {}
};
