// Throws at the hero whatever can take him from the player, at random moments: skills, charges, jumps, rides, scenes, the next
// road, his death, a pause. In between it looks whether the player has him back.
#pragma once

#include <deque>
#include <string>

class Moments {
 public:
  // In the menu, before a level. Throws when the hero floats, sticks, walks the wrong way or leaves the picture.
  void play(int count);

 private:
  struct Act {
    const char* name;
    void (*run)();
    float share = 1;  // of all moments
  };
  static const Act kActs[];

  void act();
  void pass(float seconds);
  void giveHimBack();
  void check();
  void checkKey(bool toLeft);
  [[noreturn]] void fail(const std::string& what) const;

  std::deque<std::string> m_last;  // what has happened
  int m_done = 0;
};
