// Who may strike at the hero now. The others of a crowd wait, so that its blows come one after the other and can be met.
#pragma once

#include "engine/base/Ref.h"

class Enemy;

class StrikeTurns {
 public:
  int most = 1;  // at once

  // A new one begins a moment after that of another enemy, so that two blows never fall as one. False: it has to wait.
  bool take(const Ref<Enemy>& enemy, bool isNew);
  void end(const Ref<Enemy>& enemy) { std::erase(m_holders, enemy); }

 private:
  Refs<Enemy> m_holders;
  double m_newestAt = 0;  // seconds
};
