// What the player was told last by a tip.
#pragma once

#include "engine/ui/Text.h"
#include "ui/shell/panels/UIManager.h"

inline std::string lastTip() {
  auto tips = UIManager::instance->AlertTipPanel->getAllBelow<Text>();
  return tips.empty() ? "" : tips.back()->text();
}
