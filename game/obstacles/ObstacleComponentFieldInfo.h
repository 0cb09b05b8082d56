// An obstacle of a scheme, while the road is played.
#pragma once

#include "leveldata/records/ObstacleData.h"

class Object;

struct ObstacleComponentFieldInfo : ObstacleComponentFieldInfoData {
  std::vector<Ref<Object>> pickupTrigger;  // the groups that the obstacle shows when the hero touches it
};
