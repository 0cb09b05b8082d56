// Hides what lies outside of its rectangle, for everything below its object, 3D models too.
#pragma once

#include "engine/ui/Widget.h"

class Mask final : public Widget {
 public:
  static const Class description;
  void takePlace(CanvasOrder& order) override;
};
