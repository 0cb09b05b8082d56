// What the present run has brought so far, by itself and with the player's bonuses.
#pragma once

#include "core/items/ItemManager.h"

namespace RunEarnings {

int coins();
int coinsWithBonus();
ItemManager::Items finds();  // what the player takes home from a level: coins with their bonus, then diamonds
int boxes();
int score();
int scoreWithBonus();
std::string time();  // "01:02:05"

}  // namespace RunEarnings
