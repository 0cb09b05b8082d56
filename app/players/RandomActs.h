// What a player does who does anything at any time: one act after another, each as often as its share says. Whoever finds a fault
// tells the last ones.
//
//   constexpr RandomActs::Act kActs[] = {{"roll", roll, 3}, {"wait", wait}};
//   RandomActs acts(kActs);
//   acts.next("on the bridge");
#pragma once

#include <deque>
#include <span>
#include <string>

class RandomActs {
 public:
  struct Act {
    const char* name;
    void (*run)();
    float share = 1;  // of all
  };

  explicit RandomActs(std::span<const Act> all) : m_all(all) {}

  void next(const std::string& where);
  std::string last() const;  // each on a line of its own

 private:
  std::span<const Act> m_all;
  std::deque<std::string> m_last;
};
