// Takes its object, with everything below it, out of the picture: all of it goes on, but nobody can see or touch it.
#pragma once

#include "engine/ui/Widget.h"

class Unseen final : public Widget {
 public:
  static const Class description;
  static bool hides(const Object& widget);
  void takePlace(CanvasOrder& order) override;
};
