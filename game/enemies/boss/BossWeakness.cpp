/*
 * Turns the health of the boss into weak phases. Rates count from m_fullHp, which next() resets:
 * with 1000 health and rates of 0.5, the first phase is due at 500, and if it ends at 400, the
 * next is due at 200.
 */
#include "game/enemies/boss/BossWeakness.h"

#include "engine/base/Random.h"

void BossWeakness::begin(const std::vector<BossWeakData>& phases, int maxHp) {
  m_phases = phases;
  m_index = 0;
  m_fullHp = maxHp;
}

std::optional<NianBossWeakType> BossWeakness::isDue(int hp) const {
  if (m_phases.empty() || float(hp) / m_fullHp > m_phases[m_index].lastBloodRate) return {};
  const std::vector<int>& types = m_phases[m_index].weakType;
  return NianBossWeakType(types.at(Random::range(0, int(types.size()))));
}

NianBossWeakSuccessType BossWeakness::scene() const {
  return NianBossWeakSuccessType(m_phases.at(m_index).weakSuccessType);
}

void BossWeakness::next(int hp) {
  m_fullHp = hp;
  m_index = (m_index + 1) % m_phases.size();
}
