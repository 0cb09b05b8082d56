// Lifts its object, with all below it, out of the order of the tree: higher ones are drawn and touched in front.
#pragma once

#include "engine/ui/Widget.h"

class SortingOrder final : public Widget {
 public:
  static const Class description;

  int order() const { return m_order; }  // what has none counts as 0
  void setOrder(int order);

  void takePlace(CanvasOrder& canvas) override;

 private:
  int m_order = 0;
};
