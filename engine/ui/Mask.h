// Shows what stands below its object, 3D models included, only inside its rectangle.
#pragma once

#include "engine/ui/Widget.h"

class Mask final : public Widget {
 public:
  static const Class description;
  void takePlace(CanvasOrder& order) override;
};
