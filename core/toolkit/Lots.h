// Drawing lots.
//
//   int sector = Lots::byRate(sectors, &Sector::chance, Random::range(0, 100));
//   for (int seat : Lots::shuffled(5)) sitDown(seat);      // 0 to 4 in any order
//   m_tip = Lots::otherThan(m_tip, tipCount);              // not the same tip twice in a row
#pragma once

#include <functional>
#include <vector>

namespace Lots {

// The first row at which the running sum of the rates exceeds the point drawn. The rates need not add up to
// anything: where they end before the point, the answer is `otherwise`.
template <class Rows, class Rate = std::identity>
int byRate(const Rows& rows, Rate rate, double point, int otherwise = 0) {
  double sum = 0;
  int index = 0;
  for (const auto& row : rows) {
    sum += std::invoke(rate, row);
    if (point < sum) return index;
    ++index;
  }
  return otherwise;
}
template <class Numbers>
int byRate(const Numbers& rates, double point, int otherwise = 0) {
  return byRate(rates, std::identity(), point, otherwise);
}

std::vector<int> shuffled(int count);

// Of 0 to count - 1. The only one there is comes again; -1 when there is none.
int otherThan(int last, int count);

// Seats from 0 on, in rounds: all of them in any order, then again all but the one that came last.
//
//   m_pet = m_pets.next(petCount);
class Rounds {
 public:
  int next(int count);  // -1 when there is none

 private:
  std::vector<int> m_rest;
  int m_last = -1;
};

}  // namespace Lots
