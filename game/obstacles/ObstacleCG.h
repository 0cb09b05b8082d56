// A cut-scene on the road, before which its enemy field does not begin. There is none yet.
#pragma once

#include "engine/scene/Component.h"

class ObstacleCG : public Component {
 public:
  static const Class description;

  int fieldID = 0;       // its enemy field in the scheme, counted from 1; 0 for none
  bool isFinish = true;  // it has played
};
