// The buttons that a finger can press now.
#pragma once

#include <vector>

#include "engine/ui/Button.h"

struct ButtonInReach {
  Ref<Button> button;
  Vec2 place;  // pixels from the lower left corner of the screen
};
std::vector<ButtonInReach> buttonsInReach();
void tap(const ButtonInReach& button);
