// A moving holder of obstacles and pickups. It starts when the hero comes, or when something happens in its enemy field.
#pragma once

#include "engine/scene/Component.h"
#include "game/obstacles/movers/MoveObstacleAttribute.h"
#include "game/obstacles/movers/SplineObstacleAttribute.h"
#include "game/run/schemes/ObstacleContainerFieldInfo.h"

class EnemyBase;

class ObstacleContainer : public Component {
 public:
  static const Class description;

  int containerId = 0;
  int enemyFieldId = 0;      // its enemy field in the scheme, counted from 1; 0 for none
  int enemyContainerId = 0;  // its wave of that field

  ObstacleContainerFieldInfo data;  // in a scene that is edited: its settings

  void Deserialize(const ObstacleContainerFieldInfo& info);
  ObstacleContainerFieldInfo Serialized() const;
  void Init();                  // back to its start, where it waits
  Object& GetObstaclesTrans();  // what its obstacles and pickups hang under

  // What can start it in its field: the time, the end of a wave, or an enemy.
  void UpdateFieldTime(int waveIndex, float time);
  void EnemyWaveFinished(int waveIndex);
  void UpdateEnemyTrigger();
  int GetActiveEnemyID() const;  // the enemy for which it waits, or -1
  void SetActiveEnemy(EnemyBase& enemy);

  void onFrame() override;
  void onContactEnter(Collider& other) override;

 private:
  ObstacleMover& mover();
  const ObstacleMover& mover() const { return const_cast<ObstacleContainer*>(this)->mover(); }

  ObstacleContainerType m_type = ObstacleContainerType::两点移动;
  MoveObstacleAttribute m_moveObstacleAttribute;
  SplineObstacleAttribute m_splineObstacleAttribute;
  Ref<Object> m_child;     // what follows a curve; none until it is needed
  bool m_enabled = false;  // it has started
  Ref<EnemyBase> m_activeEnemy;
};
