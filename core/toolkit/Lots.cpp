/*
 * Shuffles by swapping each place, from the last one down, with a random place no higher than
 * itself.
 */
#include "core/toolkit/Lots.h"

#include <numeric>

RecycledList<int> Lots::shuffled(int count) {
  RecycledList<int> order(std::max(count, 0));
  std::iota(order.begin(), order.end(), 0);
  for (int rest = count; rest > 1; --rest) std::swap(order[rest - 1], order[Random::range(0, rest)]);
  return order;
}
