// A word that can be painted like any other shape, since it knows the distance of every point from its outline.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/math/Math.h"

class Lettering {
 public:
  Lettering(const std::string& text, float height);  // `height` is that of its digits and capitals

  Vec2 size() const { return m_size; }
  // A point inside of the word has a distance a little below 0. Outside, distances up to an eighth of the height
  // are right.
  float distance(Vec2 fromMiddle) const;

 private:
  // For every point of a field around the word, in rows from the top: 255 inside of the word, and less with each
  // pixel away from its outline.
  std::vector<std::uint8_t> m_nearness;
  int m_columns = 0, m_rows = 0;
  Vec2 m_middle{0};  // the middle of the word in this field
  float m_scale = 1;
  Vec2 m_size{0};
};
