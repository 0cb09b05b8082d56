// Draws a grid on the ground of a scene that is edited.
#include "engine/debug/Sketch.h"
#include "engine/scene/Class.h"
#include "engine/scene/EditedScene.h"

class SquareGridding final : public Component {
 public:
  static const Class description;

  int row = 0, column = 0;  // cells across, and forward
  float size = 0;           // of a cell
  bool showGizmos = false;

  void onLateFrame() override;
};

const Class SquareGridding::description =
    Class::of<SquareGridding>("SquareGridding").FIELDS(SquareGridding, row, column, size, showGizmos);

void SquareGridding::onLateFrame() {
  if (!showGizmos || !EditedScene::isOn()) return;
  Vec3 place = object().position();
  float side = size * float(row) / 2, end = size * float(column);
  auto line = [&](Vec3 from, Vec3 to) { Sketch::line(place + from, place + to, Sketch::kRed); };
  for (int i = 0; i <= row; ++i) line({size * float(i) - side, 0, 0}, {size * float(i) - side, 0, end});
  for (int j = 0; j <= column; ++j) line({-side, 0, size * float(j)}, {side, 0, size * float(j)});
}
