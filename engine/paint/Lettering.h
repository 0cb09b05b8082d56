// A word as a shape that can be painted like any other: it knows how far a point is from its outline.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/math/Math.h"

class Lettering {
 public:
  Lettering(const std::string& text, float height);  // of its digits and capitals

  Vec2 size() const { return m_size; }
  float distance(Vec2 fromMiddle) const;  // outside, as far as an eighth of its height; barely below 0 inside

 private:
  std::vector<std::uint8_t> m_nearness;  // to the outline, rows from the top
  int m_columns = 0, m_rows = 0;
  Vec2 m_middle{0};  // of what is seen, in that field
  float m_scale = 1;
  Vec2 m_size{0};
};
