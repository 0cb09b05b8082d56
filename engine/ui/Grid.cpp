#include "engine/ui/Grid.h"

#include "engine/scene/Class.h"

const Class Grid::description =
    Class::of<Grid, Widget>("Grid")
        .field("cellSize", &Grid::cellSize)
        .field("spacing", &Grid::spacing)
        .field("columns", &Grid::columns);

std::vector<Rectangle*> Grid::cells() const {
  std::vector<Rectangle*> found;
  for (int i = 0; i < object().childCount(); ++i) {
    Object& child = object().child(i);
    if (!child.isActiveSelf()) continue;
    if (Ref<Rectangle> cell = child.get<Rectangle>()) found.push_back(&*cell);
  }
  return found;
}

Vec2 Grid::naturalSize(float) {
  int count = static_cast<int>(cells().size());
  if (!count) return Vec2(0);
  int across = columns > 0 ? std::min(columns, count) : count, down = (count + across - 1) / across;
  return Vec2(across, down) * (cellSize + spacing) - spacing;
}

void Grid::arrange() {
  if (std::exchange(m_isArranging, true)) return;  // its own size may follow from its cells
  rectangle().naturalSizeChanged();
  Rect area = rectangle().bounds();
  Vec2 step = cellSize + spacing;
  int fitting = static_cast<int>((area.width + spacing.x + 0.01f) / std::max(step.x, 1.0f));
  int across = columns > 0 ? columns : std::max(fitting, 1), place = 0;
  for (Rectangle* cell : cells()) {
    cell->setSize(cellSize);
    Vec2 corner = Vec2(area.x, area.top()) + Vec2(place % across, -(place / across)) * step;
    Vec2 pivot = cell->pivot();
    Vec2 position = corner + Vec2(pivot.x, pivot.y - 1) * cellSize;
    cell->object().setLocalPosition(Vec3(position, cell->object().localPosition().z));
    ++place;
  }
  m_isArranging = false;
}
