// What programs with virtual players have in common: their command line, [SEEDS] [KIND]... [FRAMES], and that a logged error
// makes them fail. FRAMES are those of a second: 15 shows how a slow device plays.
//
//   int main(int count, char** words) {
//     return PlayerTool::run(count, words, 20, {Kind::Masher, Kind::Fighter}, playAll);
//   }
#pragma once

#include <functional>
#include <vector>

#include "app/players/VirtualPlayer.h"

namespace PlayerTool {

using Kinds = std::vector<VirtualPlayer::Kind>;
using PlayAll = std::function<void(const Kinds& kinds, int seeds)>;

// The numbers and kinds hold where the command line names none.
int run(int count, char** words, int usualSeeds, const Kinds& usualKinds, const PlayAll& playAll);

}  // namespace PlayerTool
