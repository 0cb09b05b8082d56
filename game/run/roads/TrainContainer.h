// The fight on a train. It stays where it is while the roads pass below it. What stands there is a scheme of the road before,
// of which this scene's only container makes a copy.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/math/Math.h"
#include "game/run/schemes/ObstacleGroupBase.h"

class ObstacleGroup;

class TrainContainer final : public ObstacleGroupBase {
 public:
  static const Class description;
  static inline Singleton<TrainContainer> instance;

  float maxSpeed = 20, accelerate = 5;  // without an acceleration it starts at full speed

  void DeserializeObstacleGroupData(ObstacleGroup& obstacleGroup);
  void OnStart(Vec3 startPos, Vec3 endPos);  // the hero is on it
  void Recycle();                            // he has left it

  float GetCurSpeed() const;  // 0 unless he rides on it
  Vec3 StartPos() const { return startPos; }
  Vec3 EndPos() const { return endPos; }
  bool HasEnemyFields() const { return !enemyFields.empty(); }

  void onCreated() override { instance = this; }
  void onFrame() override;

 private:
  void ShowObstacles();

  float curSpeed = 0;
  Vec3 startPos{0}, endPos{0};
};
