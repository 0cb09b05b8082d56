#include "core/toolkit/Lots.h"

#include <numeric>

RecycledList<int> Lots::shuffled(int count) {
  RecycledList<int> order(std::max(count, 0));
  std::iota(order.begin(), order.end(), 0);
  for (int rest = count; rest > 1; --rest) std::swap(order[rest - 1], order[Random::range(0, rest)]);
  return order;
}

int Lots::otherThan(int last, int count) {
  if (count < 2) return count - 1;
  if (last < 0 || last >= count) return Random::range(0, count);
  return (last + Random::range(1, count)) % count;
}

int Lots::Rounds::next(int count) {
  std::erase_if(m_rest, [&](int seat) { return seat >= count; });
  if (m_rest.empty()) {
    m_rest = shuffled(count);
    if (count > 1) std::erase(m_rest, m_last);
  }
  if (m_rest.empty()) return -1;
  m_last = m_rest.back();
  m_rest.pop_back();
  return m_last;
}
