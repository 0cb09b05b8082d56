// The prize of a game of chance.
#pragma once

namespace Prize {

// Whoever wins a pet or a role gets all that belongs to it, as if it was bought.
void give(int item, int count);

}  // namespace Prize
