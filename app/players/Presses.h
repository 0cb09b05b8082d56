// Somebody presses keys and buttons at random, also while panels still open, with a key that sticks and with two fingers.
// Meanwhile the server takes rows out of tables, and he leaves the game and comes back.
#pragma once

#include <string>

#include "app/players/RandomActs.h"

class Presses {
 public:
  Presses();

  // From any panel on. Throws when one of them does not let him go.
  void play(int count);

 private:
  void act();
  void look();

  RandomActs m_acts;
  std::string m_panel;  // that has the keys
  int m_stay = 0;       // acts since it has them
};
