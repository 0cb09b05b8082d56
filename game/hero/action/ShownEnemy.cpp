/*
 * Each blow passes its hit enemies to `choose`, which settles on one and has it show its health.
 * The pick and the least rank last until `beginChain`, while the enemy on the bar outlives the
 * chain, so that `refresh` can still redraw it.
 */
#include "game/hero/action/ShownEnemy.h"

#include "game/enemies/fields/EnemyField.h"
#include "game/enemies/figures/Enemy.h"
#include "game/run/roads/GroundManager.h"

void ShownEnemy::beginChain() {
  m_enemy = nullptr;
  m_least = Rank::Ordinary;
}

void ShownEnemy::choose(const Refs<EnemyBase>& hit) {
  const Ref<GroundManager>& roads = GroundManager::instance;
  bool hasBoss = roads && roads->curEnemyField && roads->curEnemyField->HasBoss();
  for (const Ref<EnemyBase>& enemy : hit) {
    const auto* ordinary = dynamic_cast<const Enemy*>(enemy.get());
    if (hasBoss && !ordinary) m_enemy = enemy;
    if (!hasBoss && ordinary && ordinary->isLostBlood) consider(enemy);
  }
  if (!m_enemy) return;
  m_onBar = m_enemy;
  m_onBar->ShowLostBloodUI();
}

void ShownEnemy::consider(const Ref<EnemyBase>& enemy) {
  Rank rank = enemy->isBoss ? Rank::Boss : enemy->isBigEnemy ? Rank::Big : Rank::Ordinary;
  if (rank < m_least) return;
  bool isHitAgain = std::exchange(m_enemy, enemy) == enemy;
  // A second hit raises the threshold by one rank: after two blows on one ordinary enemy it is
  // Big, and other ordinary ones return above.
  m_least = isHitAgain && rank == Rank::Ordinary ? Rank::Big : isHitAgain ? Rank::Boss : rank;
}

void ShownEnemy::refresh(const EnemyBase& enemy) {
  if (m_onBar && m_onBar.get() == &enemy) m_onBar->ShowLostBloodUI();
}
