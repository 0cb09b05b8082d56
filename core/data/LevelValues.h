// A list in one cell of a table, such as the prices of all levels: "100_250_600".
//
//   LevelValues<int> prices("100_250_x", '_', -1);     // 100, 250, -1: what is unreadable keeps its place
//
//   prices.nearest(9);     // -1, that of the last level
//   prices.exact(9);       // -1, the default: there is no such level
//
// Levels count from 0, or from the lowest level given. No reading leaves the list.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Numbers.h"

// Between separators, empty parts included; none for an empty text.
std::vector<std::string> splitCell(std::string_view cell, char separator);

template <class T>
class LevelValues {
 public:
  LevelValues() = default;
  explicit LevelValues(std::string_view cell, char separator, T otherwise = {}, int minLevel = 0)
      : m_otherwise(otherwise), m_minLevel(minLevel) {
    for (const std::string& part : splitCell(cell, separator)) m_values.push_back(parse(part));
  }

  // Of the level, or of the first or last one there is.
  T nearest(int level) const {
    if (m_values.empty()) return m_otherwise;
    return m_values[std::clamp(level - m_minLevel, 0, count() - 1)];
  }
  // The default beyond the list.
  T exact(int level) const { return at(level - m_minLevel); }
  // Where each level has a block of several values.
  T slot(int level, int slot, int block) const {
    return slot < 0 || slot >= block ? m_otherwise : at((level - m_minLevel) * block + slot);
  }

  int count() const { return int(m_values.size()); }
  const std::vector<T>& values() const { return m_values; }

 private:
  T at(int index) const { return index >= 0 && index < count() ? m_values[index] : m_otherwise; }

  T parse(const std::string& part) const {
    if constexpr (std::is_same_v<T, int>)
      return toInt(part, m_otherwise);
    else if constexpr (std::is_same_v<T, float>)
      return toFloat(part, m_otherwise);
    else
      return part;
  }

  std::vector<T> m_values;
  T m_otherwise{};
  int m_minLevel = 0;
};
