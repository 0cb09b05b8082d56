// Rows, stars, dots and all else of which a panel shows several. The layout has the first one, and the others are copies of it.
//
//   std::vector<Ref<Image>> m_stars;      // a field that the layout fills
//
//   showCells(m_stars, 3);                // exactly three can be seen now
//   for (int i = 0; i < 3; ++i) GameHelper::SetSpriteCustom(*m_stars[i], "Star");
//
// Where the remote control visits the first one, or a button on it, it visits the others, too.
#pragma once

#include <stdexcept>
#include <vector>

#include "engine/scene/Object.h"

inline Object& objectOf(const Ref<Object>& object) {
  return *object;
}
template <class T>
Object& objectOf(const Ref<T>& component) {
  return component->object();
}

// Switched off, and behind the last one for the remote control.
Object& copyCell(Object& first, Object& last);

// Makes the missing cells and shows the first `count`. Throws when the layout has no first cell to copy.
template <class T>
void showCells(std::vector<Ref<T>>& cells, int count) {
  if (cells.empty() && count > 0) throw std::runtime_error("the layout has no cell to copy");
  while (int(cells.size()) < count) {
    Object& copy = copyCell(objectOf(cells.front()), objectOf(cells.back()));
    if constexpr (std::is_same_v<T, Object>)
      cells.push_back(copy);
    else
      cells.push_back(copy.get<T>());
  }
  for (int i = 0; i < int(cells.size()); ++i) objectOf(cells[i]).setActive(i < count);
}
