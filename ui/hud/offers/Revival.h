// How a hero who has fallen comes back to life, and what it costs: nothing once in the player's life, nothing as often a day as his
// VIP level says, and then diamonds, more each time in the same run.
#pragma once

namespace Revival {

bool isFirst();  // the free one in the player's life
int cost();      // diamonds
void buy();
void comeBack();  // whatever it has cost

}  // namespace Revival
