// A duel without the lobby, for scripts and for programs that measure. Both have the gear of the same rank.
//
//   Challenge{.role = 2, .rank = 5}.begin();
#pragma once

struct Challenge {
  int role = -1,
      weapon =
          0;  // of the opponent: the role from 0 on, the weapon from 1 on. The rank decides what is left out
  int pet = -2;  // from 0 on; -1 for none
  int rank = 1;

  void begin() const;
};
