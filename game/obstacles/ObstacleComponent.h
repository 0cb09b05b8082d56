// An obstacle on the road.
#pragma once

#include "engine/base/Callback.h"
#include "engine/scene/Component.h"

class EnemyBase;
class PlayerControl;
struct ObstacleComponentFieldInfo;

class ObstacleComponent : public Component {
 public:
  static const Class description;

  int fieldID = 0;           // its enemy field in the scheme, counted from 1; 0 for none
  int enemyContainerID = 0;  // its wave of that field

  void Deserialize(const ObstacleComponentFieldInfo& info, bool isPlaying);
  void Init() {}

  void GetObstacle(PlayerControl& /*hero*/) {}  // the hero touches it

  void ActiveTriggerResult() {}  // he enters the box that starts it

  // What hears when it is switched off, such as the scheme onto whose road it was dropped.
  void SetClearFare(Callback<Ref<ObstacleComponent>> cleared) { m_clearFare = std::move(cleared); }

  // What can start it in its field: the time, the end of a wave, or an enemy.
  void UpdateFieldTime(int /*fieldId*/, int /*waveIndex*/, float /*time*/) {}
  void EnemyWaveFinished(int /*fieldId*/, int /*waveIndex*/) {}
  void UpdateEnemyTrigger() {}
  int GetActiveEnemyID() const { return -1; }  // the enemy for which it waits, or -1
  void SetActiveEnemy(EnemyBase& /*enemy*/) {}
  // The same for one that moves along a broken line, after it has started.
  void BrokenLineFieldTime(int /*fieldId*/, int /*waveIndex*/, float /*time*/) {}
  void BrokenLineEnemyWaveFinished(int /*fieldId*/, int /*waveIndex*/) {}

  void onDisabled() override { m_clearFare.fire(*this); }

 private:
  Callback<Ref<ObstacleComponent>> m_clearFare;
};
