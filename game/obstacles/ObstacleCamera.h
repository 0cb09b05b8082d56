// A flight of the camera that a wave of enemies starts when it is beaten. There is none yet.
#pragma once

#include "engine/scene/Component.h"

class ObstacleCamera : public Component {
 public:
  static const Class description;

  int fildID = 0;            // its enemy field in the scheme, counted from 1; 0 for none
  int enemyContainerID = 0;  // its wave of that field

  void ShowObstacleCamera() {}
};
