// What a road and a ride on a train have in common: enemy fields that are fought one after the other, and what stands
// in them.
#pragma once

#include "engine/scene/Component.h"

class EnemyField;
class RoadIndependentCamera;

class ObstacleGroupBase : public Component {
 public:
  static const Class description;

  std::vector<Ref<EnemyField>> enemyFields;  // in the order in which the hero meets them

  void InitEnemyFields() {}   // opens the first one
  void UpdateEnemyField() {}  // to be called in every frame of the fight

  // A camera beside the road that an enemy can start; none when there is no such camera.
  Ref<RoadIndependentCamera> GetRoadIndependentCamera(int /*ID*/) { return {}; }
};
