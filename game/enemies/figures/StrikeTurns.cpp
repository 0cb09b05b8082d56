#include "game/enemies/figures/StrikeTurns.h"

#include "game/enemies/figures/Enemy.h"

bool StrikeTurns::take(const Ref<Enemy>& enemy) {
  std::erase_if(m_holders, [](const Ref<Enemy>& one) { return !one; });
  if (std::ssize(m_holders) >= most) return false;
  m_holders.push_back(enemy);
  return true;
}
