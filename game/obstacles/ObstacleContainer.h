// A moving holder of obstacles and pickups.
#pragma once

#include "engine/scene/Component.h"

class EnemyBase;
struct ObstacleContainerFieldInfo;

class ObstacleContainer : public Component {
 public:
  static const Class description;

  int containerId = 0;
  int enemyFieldId = 0;      // its enemy field in the scheme, counted from 1; 0 for none
  int enemyContainerId = 0;  // its wave of that field

  void Deserialize(const ObstacleContainerFieldInfo& info);
  void Init() {}

  // What can start it in its field: the time, the end of a wave, or an enemy.
  void UpdateFieldTime(int /*waveIndex*/, float /*time*/) {}
  void EnemyWaveFinished(int /*waveIndex*/) {}
  void UpdateEnemyTrigger() {}
  int GetActiveEnemyID() const { return -1; }  // the enemy for which it waits, or -1
  void SetActiveEnemy(EnemyBase& /*enemy*/) {}
};
