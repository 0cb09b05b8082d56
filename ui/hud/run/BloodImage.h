// Marks every 1000 points of health on a bar. It stands on the fill of a slider, with a picture that repeats.
#pragma once

#include "engine/scene/Component.h"

class BloodImage final : public Component {
 public:
  static const Class description;
  void onRectResized() override;
};
