// An obstacle of a scheme, while the road is played. Its level data, and what happens to it in a run.
#pragma once

#include "leveldata/records/ObstacleData.h"

class Object;

struct ObstacleComponentFieldInfo : ObstacleComponentFieldInfoData {
  std::vector<Ref<Object>> pickupTrigger;  // the groups that appear when the hero touches the obstacle
};
