// Chance by rates, and chance that does not repeat itself.
//
//   int prize = Draws::byRate(std::vector{70, 25, 5}, Random::range(0, 100));
//
//   Draws::Rounds pets;                       // a member
//   show(pets.next(petCount));
#pragma once

#include <vector>

#include "engine/base/Random.h"

namespace Draws {

// The first place at which the rates so far add up to more than `drawn`. Rates need not add up to all that can
// be drawn: beyond them it is `otherwise`.
template <class Rates, class Number>
int byRate(const Rates& rates, Number drawn, int otherwise = 0) {
  Number sum = 0;
  int place = 0;
  for (const auto& rate : rates) {
    sum += rate;
    if (drawn < sum) return place;
    ++place;
  }
  return otherwise;
}

// Every number once, both ends included, in random order.
std::vector<int> shuffled(int min, int max);

template <class T>
void shuffle(std::vector<T>& values) {
  std::vector<T> before = values;
  std::vector<int> order = shuffled(0, int(values.size()) - 1);
  for (std::size_t i = 0; i < values.size(); ++i) values[i] = before[order[i]];
}

// Places from 0 on: in each round all of them in random order, but for the last one of the round before.
class Rounds {
 public:
  int next(int count);

 private:
  std::vector<int> m_shown;
};

}  // namespace Draws
