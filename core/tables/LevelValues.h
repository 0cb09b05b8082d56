// A list in one cell of a table, such as what each level costs: "100,250,600". As a field of a row it reads
// itself from there.
//
//   LevelValues<int> prices{',', -1};                 // what is missing or unreadable counts as -1
//
//   prices.nearest(level);                            // beyond the last one: that of the last
//   prices.exact(level);                              // beyond the last one: -1
//   bonuses.slot(level, 1, maxLevel);                 // the second of several lists, each `maxLevel` long
//   LevelValues<int>("1_x_3", '_', -1).nearest(2);    // -1: what is unreadable keeps its place
//
// Levels count from 1, or from the lowest one given. No reading leaves the list.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Numbers.h"
#include "engine/base/Utf8.h"

template <class T>
class LevelValues {
 public:
  explicit LevelValues(char separator = ',', T otherwise = {})
      : m_separator(separator), m_otherwise(std::move(otherwise)) {}
  explicit LevelValues(std::string text, char separator = ',', T otherwise = {})
      : LevelValues(separator, std::move(otherwise)) {
    setText(std::move(text));
  }

  const std::string& text() const { return m_text; }
  void setText(std::string text) {
    m_text = std::move(text);
    m_values.clear();
    for (const std::string& part : split(m_text, m_separator)) m_values.push_back(parse(part));
  }

  T nearest(int level, int lowest = 1) const {
    return m_values.empty() ? m_otherwise : m_values[std::clamp(level - lowest, 0, count() - 1)];
  }
  T exact(int level, int lowest = 1) const { return at(level - lowest); }
  T slot(int level, int slot, int levels) const {
    return level < 1 || level > levels ? m_otherwise : at(slot * levels + level - 1);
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

  char m_separator;
  T m_otherwise;
  std::string m_text;
  std::vector<T> m_values;
};
