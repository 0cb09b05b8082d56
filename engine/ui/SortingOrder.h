// Takes its object, with everything below it, out of the order of the tree. A higher number lies in front of lower
// ones.
#pragma once

#include "engine/ui/Widget.h"

class SortingOrder final : public Widget {
 public:
  static const Class description;

  int order() const { return m_order; }  // objects without this component count as 0
  void setOrder(int order);

  void takePlace(CanvasOrder& canvas) override;

 private:
  int m_order = 0;
};
