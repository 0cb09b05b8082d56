// Lets two roles fight a duel with all that they can do, each of it in turn, while both also strike as they like. In between it looks at
// both. Then the next hit decides it.
#pragma once

#include <functional>
#include <string>

class Fighter;

class Bouts {
 public:
  // From the menu, and back. Roles and weapons count from 1. Throws when somebody sticks, floats, leaves the picture, or fights on
  // after the end.
  void play(int hero, int opponent, int weapon);

 private:
  struct Act {
    const char* name;
    bool (*run)(Fighter& one);  // false: not now
  };
  static const Act kActs[];

  void act(Fighter& one, const char* name, const std::function<bool()>& run);
  void pause();
  void settle();
  void check(const Fighter& one) const;
  void end();
  [[noreturn]] void fail(const Fighter& one, const std::string& what) const;

  std::string m_last;  // what has happened
};
