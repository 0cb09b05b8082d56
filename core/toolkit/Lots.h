// Draws lots.
//
//   showPackage(Lots::oneOf(packages));
//   int sector = Lots::byRate(sectors, &Sector::chance, Random::range(0, 100));
//   for (int seat : Lots::shuffled(5)) sitDown(seat);      // 0 to 4, in any order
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

}  // namespace Lots
