// How much stronger or weaker than in its tables the server wants the enemies of a level. Whoever plays offline gets what the
// server said last.
#pragma once

struct EnemyFactors {
  float blood = 1, attack = 1;

  static EnemyFactors of(int level);
};
