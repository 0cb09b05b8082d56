// Follows the hero along the stage, but never so far that the sides of the stage can be seen.
#pragma once

#include "engine/scene/Component.h"

class StageCamera : public Component {
 public:
  static const Class description;

  Ref<Object> hero;
  float share = 0.6f;  // moves by this share of the hero's way
  float farthest = 3;  // greatest distance from the middle of the stage

  void onLateFrame() override;
};
