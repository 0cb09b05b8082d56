// A container of a scheme, while the road is played.
#pragma once

#include "leveldata/records/ObstacleData.h"

struct ObstacleContainerFieldInfo : ObstacleContainerFieldInfoData {
  float activeTime = 0;  // level data has none, so a container that waits for a time starts with its wave
};
