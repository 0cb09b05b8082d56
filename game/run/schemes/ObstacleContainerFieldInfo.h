// A container of a scheme, while the road is played.
#pragma once

#include "leveldata/records/ObstacleData.h"

class ObstacleContainer;

struct ObstacleContainerFieldInfo : ObstacleContainerFieldInfoData {
  float activeTime = 0;  // level data has none, so a container that waits for a time starts with its wave

  // The record of a container as it stands in a scene that is edited, with its pose in the scheme.
  static ObstacleContainerFieldInfo CreateObstacleContainerInfo(const ObstacleContainer& container);

 private:
  void SetStaticObstacleInfo(const ObstacleContainer& container);
  void SetObstacleAttribute(const ObstacleContainer& container);
};
