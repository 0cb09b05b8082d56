// The rings that a tube is made of: along a smooth line through its points, with round ends.
#pragma once

#include <vector>

#include "engine/math/Math.h"

struct TubeRing {
  Vec3 centre{0}, along{0}, side{0}, top{0};
  float radius = 0;
  float lean = 0;   // of its surface, in the direction of the line
  float share = 0;  // of the line, from 0 to 1
};

// Radii are spread evenly over the line. A radius of 1 is `flat` wide and high, to each side. A ring is
// left out where the surface then moves by less than `error`.
std::vector<TubeRing> tubeRings(const std::vector<Vec3>& points, const std::vector<float>& radii, Vec2 flat,
                                float error = 0);
