// What starts an obstacle or a container: the hero, its enemy field, or an enemy in it. Its owner asks when something of
// that kind has happened; the answer is no if another thing is to start it.
#pragma once

#include "engine/math/Math.h"
#include "leveldata/records/ObstacleTypes.h"

class EnemyBase;

struct ObstacleActivation {
  ActiveType activeType = ActiveType::距离激活;
  float activeDistance = 50;      // to the hero
  bool openDistanceMode = false;  // this is in a straight line, and not only along his way
  float activeTime = 0;           // seconds since the wave began
  int activeEnemyID = 0;          // its place in the wave, counted from 1
  float enemyHpRate = 0;          // the share of that enemy's health

  // `ahead` is the direction of the hero's way. What lies behind him is near at any distance.
  bool IsHeroNear(Vec3 place, Vec3 ahead) const;
  bool IsTime(float fieldTime) const { return activeType == ActiveType::时间激活 && fieldTime >= activeTime; }
  bool IsWaveFinished() const { return activeType == ActiveType::怪物死光激活; }  // when it is
  int GetActiveEnemyID() const;                                                   // -1 if it waits for none
  bool IsEnemyReady(EnemyBase& enemy) const;
};
