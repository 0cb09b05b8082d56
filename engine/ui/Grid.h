// Lays its active children out in rows of equal cells, from the upper left.
//
//   <grid columns="4" cellSize="120 140" spacing="10 10"/>   as large as its cells need
#pragma once

#include "engine/ui/Widget.h"

class Grid final : public Widget, public Sized {
 public:
  static const Class description;

  Vec2 cellSize{100}, spacing{0};
  int columns = 0;  // 0: as many as its width holds, or one row when it has no width of its own

  void arrange() override;  // call it to measure cells that were added just now
  Vec2 naturalSize(float width) override;

  void takePlace(CanvasOrder&) override {}
  void onPlaced() override { arrange(); }
  void onRectResized() override { arrange(); }

 private:
  std::vector<Ref<Rectangle>> cells() const;
  int columnsIn(float width, int cells) const;
  bool m_isArranging = false;
};
