/*
 * Lends out turns to strike, which count against `most` until end() is called.
 */
#include "game/enemies/figures/StrikeTurns.h"

#include "engine/scene/Standstill.h"
#include "game/enemies/figures/Enemy.h"

namespace {

constexpr double kApart = 0.7;  // seconds

}  // namespace

bool StrikeTurns::take(const Ref<Enemy>& enemy, bool isNew) {
  // An enemy that is gone cannot call end(), so its turn is freed here.
  std::erase_if(m_holders, [](const Ref<Enemy>& one) { return !one; });
  bool isTooSoon = isNew && !m_holders.empty() && Standstill::now() < m_newestAt + kApart;
  if (std::ssize(m_holders) >= most || isTooSoon) return false;
  if (isNew) m_newestAt = Standstill::now();
  m_holders.push_back(enemy);
  return true;
}
