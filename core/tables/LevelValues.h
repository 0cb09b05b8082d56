// A cell of a table that holds one value for each level, such as the prices "100,250,600". It can be a field of a row:
//
//   LevelValues<int> prices{',', -1};    // -1 stands for each value that is missing or cannot be read
//
// A value is found by its level, from 1 on, or from another lowest level:
//
//   prices.nearest(level);               // above the last level: the value of the last one
//   prices.exact(level);                 // above the last level: -1
//   bonuses.slot(level, 1, maxLevel);    // from the second of several lists in one cell, each `maxLevel` long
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

  // Tells which part of the text is no value; empty when all are. An empty part is a missing value.
  std::string problem() const {
    std::vector<std::string> parts = split(m_text, m_separator);
    auto bad = std::ranges::find_if_not(
        parts, [](const std::string& part) { return part.empty() || isValue(part); });
    return bad == parts.end() ? "" : "\"" + *bad + "\" is no number";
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

  static bool isValue(const std::string& part) {
    if constexpr (std::is_same_v<T, int>)
      return parseInt(part).has_value();
    else if constexpr (std::is_same_v<T, float>)
      return parseFloat(part).has_value();
    else
      return true;
  }

  char m_separator;
  T m_otherwise;
  std::string m_text;
  std::vector<T> m_values;
};
