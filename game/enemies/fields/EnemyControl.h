// A place from which one enemy of a wave enters the fight: at a time, when the hero comes near, together with its wave, or
// when another enemy of the wave is weak.
#pragma once

#include "engine/base/Routine.h"
#include "engine/scene/Component.h"
#include "leveldata/records/EnemyData.h"

class EnemyBase;
class EnemyContainer;
class ObstacleGroupBase;
class ObstacleMoveComponent;

class EnemyControl : public Component {
 public:
  static const Class description;

  EnemyControlData data;  // which enemy, how it enters, what it drops: enemyControl.data.enemyID
  int id = 0;             // its place in the wave, counted from 1
  bool enabled = false;   // its enemy has entered since this object was last switched on

  void Init();                   // when all places of the wave exist
  Ref<EnemyBase> CreateEnemy();  // none when there is no such enemy
  void CreateActiveEnemy();      // its enemy is weak now, and calls the others
  Ref<ObstacleGroupBase> GetObstacleGroup() const;

  EnemyControlData Serialize() const;
  void Deserialize(const EnemyControlData& record, int placeInWave);

  void onEnabled() override;
  void onFrame() override;

 private:
  Vec3 EntrancePosition(float sideOffset) const;
  Routine CreateActiveEnemys();

  Ref<ObstacleMoveComponent> m_moveComponent;  // its path; may be none
  Ref<EnemyContainer> m_container;
  Ref<ObstacleGroupBase> m_obstacleGroup;
  std::vector<Ref<EnemyControl>> m_activeEnemyList;  // whom its enemy calls
  RoutineSlot m_calling;
};
