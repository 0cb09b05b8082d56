// Somebody presses keys and buttons at random, also while panels still open, with a key that sticks and with two fingers.
// Meanwhile the server takes rows out of tables, and he leaves the game and comes back.
#pragma once

#include <deque>
#include <string>

class Presses {
 public:
  // From any panel on. Throws when one of them does not let him go.
  void play(int count);

 private:
  struct Act {
    const char* name;
    void (*run)();
    int share;  // of all
  };
  static const Act kActs[];

  void act();
  void look();

  std::deque<std::string> m_last;  // what he has done
  std::string m_panel;             // that has the keys
  int m_stay = 0;                  // acts since it has them
};
