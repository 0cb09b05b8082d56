// An obstacle of a scheme, while the road is played. Its level data, and what happens to it in a run.
#pragma once

#include "leveldata/records/ObstacleData.h"

class Object;
class ObstacleComponent;

struct ObstacleComponentFieldInfo : ObstacleComponentFieldInfoData {
  std::vector<Ref<Object>> pickupTrigger;  // the groups that appear when the hero touches the obstacle

  // The record of an obstacle as it stands in a scene that is edited. It has only what an obstacle of that kind uses.
  static ObstacleComponentFieldInfo CreateObstacleComponentInfo(const ObstacleComponent& obstacle);

 private:
  void SetStaticObstacleInfo(const ObstacleComponent& obstacle);
  void SetObstacleAttribute(const ObstacleComponent& obstacle);
  void SetMoveObstacleInfo(const ObstacleComponentFieldInfo& attribute);
  void SetSplineObstacleInfo(const ObstacleComponent& obstacle);
  void SetBrokenLineObstacleInfo(const ObstacleComponentFieldInfo& attribute);
  void SetActivation(const ObstacleComponent& obstacle);
  void SetTriggerResultData(const ObstacleComponent& obstacle);
  void SetNPCControlData(const ObstacleComponentFieldInfo& obstacle);
};
