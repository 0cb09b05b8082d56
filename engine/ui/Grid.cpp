/*
 * Places the active children that have a Rectangle, row by row, and reports the size that they
 * need together. naturalSize() and arrange() both use cells() and columnsIn(), so the measured
 * size and the layout follow the same count of columns.
 */
#include "engine/ui/Grid.h"

#include "engine/scene/Class.h"

const Class Grid::description = Class::of<Grid, Widget>("Grid").FIELDS(Grid, cellSize, spacing, columns);

std::vector<Ref<Rectangle>> Grid::cells() const {
  std::vector<Ref<Rectangle>> found;
  for (int i = 0; i < object().childCount(); ++i) {
    Object& child = object().child(i);
    if (!child.isActiveSelf()) continue;
    if (Ref<Rectangle> cell = child.get<Rectangle>()) found.push_back(cell);
  }
  return found;
}

int Grid::columnsIn(float width, int cells) const {
  if (columns > 0) return columns;
  if (width <= 0) return std::max(cells, 1);
  float step = std::max(cellSize.x + spacing.x, 1.0f);
  // The last cell needs no spacing after it, so one is added to the width: 380 units hold three
  // cells of 120 with a spacing of 10, as 390.01 / 130 gives 3. The 0.01 makes up for rounding
  // errors.
  return std::max(static_cast<int>((width + spacing.x + 0.01f) / step), 1);
}

Vec2 Grid::naturalSize(float width) {
  int count = static_cast<int>(cells().size());
  if (!count) return Vec2(0);
  // Rounds up: 7 cells in 3 columns need 3 rows.
  int across = std::min(columnsIn(width, count), count), down = (count + across - 1) / across;
  return Vec2(across, down) * (cellSize + spacing) - spacing;
}

void Grid::arrange() {
  if (std::exchange(m_isArranging, true)) return;  // a change of its own size arranges it again
  Ref<Rectangle> own = rectangle();
  own->naturalSizeChanged();
  if (!own) return;  // a component that hears of a new size may destroy the grid or any cell
  Rect area = own->bounds();
  Vec2 step = cellSize + spacing;
  std::vector<Ref<Rectangle>> cells = this->cells();
  int across = columnsIn(area.width, static_cast<int>(cells.size())), place = 0;
  for (const Ref<Rectangle>& cell : cells) {
    if (cell) cell->setSize(cellSize);
    if (!cell) continue;
    Vec2 corner = Vec2(area.x, area.top()) + Vec2(place % across, -(place / across)) * step;
    Vec2 pivot = cell->pivot();
    // A position is that of the pivot, while `corner` is the upper left of the cell. A pivot of
    // (0.5, 0.5) in a cell of 120 by 140 lies 60 to the right and 70 down.
    Vec2 position = corner + Vec2(pivot.x, pivot.y - 1) * cellSize;
    cell->object().setLocalPosition(Vec3(position, cell->object().localPosition().z));
    ++place;
  }
  m_isArranging = false;
}
