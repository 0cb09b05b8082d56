// Chooses the enemy whose health the HUD shows: a boss before a big enemy, and that before all others. In one chain of
// blows, the bar stays with an enemy that was hit twice.
#pragma once

#include <vector>

#include "engine/base/Ref.h"

class EnemyBase;

class ShownEnemy {
 public:
  void beginChain();
  void choose(const Refs<EnemyBase>& hit);
  void refresh(const EnemyBase& enemy);  // it has lost health otherwise

 private:
  enum class Rank { Ordinary, Big, Boss };
  void consider(const Ref<EnemyBase>& enemy);

  Ref<EnemyBase> m_enemy;         // of this chain
  Ref<EnemyBase> m_onBar;         // the bar stays with it until another one is hit
  Rank m_least = Rank::Ordinary;  // lower ones no longer get the bar
};
