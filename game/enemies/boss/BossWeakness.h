// When a boss becomes weak, and how. Its data list the phases, which follow each other over and over again.
#pragma once

#include <optional>

#include "game/enemies/boss/NianBossData.h"
#include "leveldata/records/EnemyData.h"

class BossWeakness {
 public:
  void begin(const std::vector<BossWeakData>& phases, int maxHp);

  // Whether so much health makes it weak now. Each phase counts from the health that the last one has left.
  std::optional<NianBossWeakType> isDue(int hp) const;
  NianBossWeakSuccessType scene() const;  // ends the present phase
  void next(int hp);                      // the present phase is over

 private:
  std::vector<BossWeakData> m_phases;
  std::size_t m_index = 0;
  int m_fullHp = 1;
};
