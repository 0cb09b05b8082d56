// Throws at the hero whatever can take him from the player, at random moments: skills, charges, jumps, rides, scenes, the next
// road, his death, a pause. In between it looks whether the player has him back.
#pragma once

#include <string>

#include "app/players/RandomActs.h"

class Moments {
 public:
  Moments();

  // In the menu, before a level. Throws when the hero floats, sticks, walks the wrong way or leaves the picture.
  void play(int count);

 private:
  void act();
  void pass(float seconds);
  void giveHimBack();
  void check();
  void checkKey(bool toLeft);
  [[noreturn]] void fail(const std::string& what) const;

  RandomActs m_acts;
  int m_done = 0;
};
