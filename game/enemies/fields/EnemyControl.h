// A place from which one enemy of a wave enters the fight.
#pragma once

#include "engine/scene/Component.h"
#include "leveldata/records/EnemyData.h"

class EnemyBase;
class ObstacleGroupBase;

class EnemyControl : public Component {
 public:
  static const Class description;

  EnemyControlData data;  // which enemy, how it enters, what it drops: enemyControl.data.enemyID
  int id = 0;             // its place in the wave, counted from 1

  Ref<EnemyBase> CreateEnemy() { return {}; }  // none when there is no such enemy
  Ref<ObstacleGroupBase> GetObstacleGroup() const { return {}; }
};
