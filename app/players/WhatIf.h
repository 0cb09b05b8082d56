// Finds out what would happen: each way on is played in a copy of the game, all of them side by side, and tells what it has seen.
// The game itself waits meanwhile, and nothing of it reaches the player's files.
//
//   std::vector<std::string> seen = WhatIf::play({[] { return after("a pause"); }, [] { return after("nothing"); }});
//
// Only for games without a window.
#pragma once

#include <functional>
#include <string>
#include <vector>

namespace WhatIf {

using Way = std::function<std::string()>;
std::vector<std::string> play(const std::vector<Way>& ways);  // throws when one of them throws or crashes

}  // namespace WhatIf
