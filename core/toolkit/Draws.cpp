/*
 * Draws without repeats, either by emptying a pool in random order or by drawing again until the
 * place is not among those shown.
 */
#include "core/toolkit/Draws.h"

namespace Draws {

std::vector<int> shuffled(int min, int max) {
  std::vector<int> pool, order;
  for (int number = min; number <= max; ++number) pool.push_back(number);
  while (!pool.empty()) {
    auto drawn = pool.begin() + Random::range(0, int(pool.size()));
    order.push_back(*drawn);
    pool.erase(drawn);
  }
  return order;
}

int Rounds::next(int count) {
  if (count < 2) return 0;
  // A full round keeps just its last place, else the loop below would never end. With 3 places and
  // 2, 0, 1 shown, the next is 2 or 0.
  if (int(m_shown.size()) >= count) m_shown.erase(m_shown.begin(), m_shown.end() - 1);
  int place;
  do place = Random::range(0, count);
  while (std::find(m_shown.begin(), m_shown.end(), place) != m_shown.end());
  m_shown.push_back(place);
  return place;
}

}  // namespace Draws
