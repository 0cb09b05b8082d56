// Turns its object toward a target, or toward the main camera.
#pragma once

#include "engine/scene/Component.h"

class OstrunLookAt : public Component {
 public:
  static const Class description;

  Ref<Object> target;

  void SetLook();  // looks at a new target at once

  void onFirstFrame() override;
  void onFrame() override;
};
