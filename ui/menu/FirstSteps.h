// How far the player has been led after his first two victories. The result of a level and the menu take turns.
#pragma once

#include "core/saved/Saved.h"

namespace FirstSteps {

enum Step { NotYet, FirstWon, UpgradeShown, SecondWon, WingsShown };
inline Saved<int> step{"challenge_firstCustom_pass", Store::Plain};

}  // namespace FirstSteps
