// Follows the hero along the stage, softly and only so far that the wings stay out of sight.
#pragma once

#include "engine/scene/Component.h"

class StageCamera : public Component {
 public:
  static const Class description;

  Ref<Object> hero;
  float share = 0.6f;  // of the hero's way
  float farthest = 3;  // from the middle of the stage

  void onLateFrame() override;
};
