// Lays out its active children in rows of equal cells, from the upper left corner.
//
//   <grid columns="4" cellSize="120 140" spacing="10 10"/>   as large as its cells need
#pragma once

#include "engine/ui/Widget.h"

class Grid final : public Widget, public Sized {
 public:
  static const Class description;

  Vec2 cellSize{100}, spacing{0};
  int columns = 0;  // if 0, as many as fit into its width; all in one row if the layout gives no width

  void arrange() override;  // runs in every frame with a change; call it to measure new cells earlier
  Vec2 naturalSize(float width) override;

  void takePlace(CanvasOrder&) override {}
  void onPlaced() override { arrange(); }
  void onRectResized() override { arrange(); }

 private:
  std::vector<Ref<Rectangle>> cells() const;
  int columnsIn(float width, int cells) const;
  bool m_isArranging = false;
};
