// One wave of an enemy field.
#pragma once

#include "engine/scene/Component.h"
#include "leveldata/records/EnemyData.h"

class EnemyControl;

class EnemyContainer : public Component {
 public:
  static const Class description;

  int containerID = 0;  // its place among the waves, counted from 0
  float interval = 0;   // seconds before its clock starts
  std::vector<Ref<EnemyControl>> enemys;

  EnemyControl& CreateEnemy();  // a new place for an enemy
  void AddEnemy() { CreateEnemy(); }

  EnemyContainerData Serialize() const;
  void Deserialize(const EnemyContainerData& record);
};
