/*
 * Checks in each answer whether activeType is of the kind asked about, so an owner may put all its
 * questions and gets yes from the fitting kind alone.
 */
#include "game/obstacles/movers/ObstacleActivation.h"

#include "engine/scene/Object.h"
#include "game/enemies/figures/EnemyBase.h"
#include "game/hero/control/PlayerControl.h"

bool ObstacleActivation::IsHeroNear(Vec3 place, Vec3 ahead) const {
  if (activeType != ActiveType::距离激活 || !PlayerControl::instance) return false;
  Vec3 way = place - PlayerControl::instance->trans->position();
  // With a place 30 ahead and 45 aside, the dot product is 30 but the length about 54, so a
  // distance of 50 accepts only the first.
  return (openDistanceMode ? length(way) : dot(ahead, way)) < activeDistance;
}

int ObstacleActivation::GetActiveEnemyID() const {
  bool isByEnemy = activeType == ActiveType::怪物血量激活 || activeType == ActiveType::怪物条件激活;
  return isByEnemy ? activeEnemyID : -1;
}

bool ObstacleActivation::IsEnemyReady(EnemyBase& enemy) const {
  if (activeType == ActiveType::怪物血量激活) return enemy.LastBloodRate() <= enemyHpRate;
  return activeType == ActiveType::怪物条件激活 && enemy.IsActiveObstacle();
}
