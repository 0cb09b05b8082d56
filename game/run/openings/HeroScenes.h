// What the openings of the levels have in common: they wait for the hero's animations.
#pragma once

#include "engine/base/Routine.h"

class PlayerModelController;

namespace HeroScenes {

PlayerModelController& model();

// Both also go on when the hero has no such animation, after a log line.
Wait untilPlays(const std::string& state);
Wait untilLeaves(const std::string& state);

}  // namespace HeroScenes
