/*
 * Draws an act in proportion to its share, runs it, and remembers the newest 14 for a report.
 */
#include "app/players/RandomActs.h"

#include "core/toolkit/Lots.h"

namespace {

constexpr std::size_t kTold = 14;

}  // namespace

void RandomActs::next(const std::string& where) {
  float sum = 0;
  for (const Act& act : m_all) sum += act.share;
  const Act& chosen = m_all[Lots::byRate(m_all, &Act::share, Random::range(0.f, sum))];
  // Noted before it runs, so an act that throws is the last one told.
  m_last.push_back(fmt::format("{} {}", chosen.name, where));
  if (m_last.size() > kTold) m_last.pop_front();
  chosen.run();
}

std::string RandomActs::last() const {
  return fmt::format("\n  {}", fmt::join(m_last, "\n  "));
}
