// What the present run has brought so far, by itself and with the player's bonuses.
#pragma once

#include <string>

namespace RunEarnings {

int coins();
int coinsWithBonus();
int boxes();
int score();
int scoreWithBonus();
std::string time();  // "01:02:05"

}  // namespace RunEarnings
