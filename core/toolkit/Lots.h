// Draws lots.
//
//   int sector = Lots::byRate(sectors, &Sector::chance, Random::range(0, 100));
//   for (int seat : Lots::shuffled(5)) sitDown(seat);      // 0 to 4, in any order
//   m_tip = Lots::otherThan(m_tip, tipCount);              // not the same tip twice in a row
#pragma once

#include <functional>

#include "engine/base/Random.h"
#include "engine/base/Recycled.h"

namespace Lots {

// The first row at which the sum of the rates exceeds `point`, else `otherwise`. The rates may have any sum.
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

RecycledList<int> shuffled(int count);

template <class Rows>
typename Rows::value_type oneOf(const Rows& rows) {  // throws when there are none
  return rows.at(Random::range(0, int(rows.size())));
}

// Draws a number from 0 to count - 1, but not the last one unless it is the only one. -1 when the count is 0.
int otherThan(int last, int count);

// Draws numbers from 0 to count - 1 in rounds. Each number comes once in a round, and no number comes twice in a row.
//
//   m_pet = m_pets.next(petCount);
class Rounds {
 public:
  int next(int count);  // -1 when the count is 0

 private:
  RecycledList<int> m_rest;
  int m_last = -1;
};

}  // namespace Lots
