// Which panels are made before they are needed, and which open with a sound.
#pragma once

#include <string>
#include <vector>

struct PanelLists {
  static void declare(const std::vector<std::string>& withSound);
};
