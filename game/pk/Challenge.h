// A duel without the lobby, for scripts and for programs that measure. Both have the gear of the same rank.
//
//   Challenge{.role = 2, .rank = 5}.begin();
//   Challenge{.hero = Challenge::kAnybody, .rank = 5}.begin();
#pragma once

struct Challenge {
  static constexpr int kAnybody = -2;   // one of those who fight on that rank
  static constexpr int kFirstDuel = 0;  // in place of a rank: a new player against an easy one

  int hero = -1;      // from 0 on; -1 for the chosen role
  int ownWeapon = 0;  // from 1 on; 0 for what the rank decides
  // The opponent's. The rank decides what is left out.
  int role = -1;   // from 0 on
  int weapon = 0;  // from 1 on
  int pet = -2;    // from 0 on; -1 for none
  int rank = 1;
  bool isHarmless = false;  // blows and skills cost no health

  void begin() const;

 private:
  static void equipBeginner();
  void equipPlayer() const;
};
