// Marks the cameras whose settings are being tried out, with the row of "data/CameraAdjust" to which they belong.
#pragma once

#include "engine/scene/Component.h"

class CameraAdjustTool final : public Component {
 public:
  static const Class description;
  int id = 0;
};
