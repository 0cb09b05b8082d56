// A duel without the menu, for scripts and for programs that measure: against somebody who is as strong as the player.
//
//   Challenge{.role = 2, .rank = 5}.begin();
#pragma once

struct Challenge {
  int role = 0, weapon = 1;  // the role from 0 on, the weapon from 1 on
  int pet = -1;              // from 0 on; -1 for none
  int rank = 1;              // whose opponents fight as well as he

  void begin() const;
};
