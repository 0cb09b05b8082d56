// Smooth paths through or along any number of points.
//
//   float length = Curves::pathLength(points, false);
//   Vec3 middle = Curves::onPath(Curves::path(points), 0.5f);
#pragma once

#include <vector>

#include "engine/math/Math.h"

namespace Curves {

// A path goes through all its points. These are the points with one more at each end, which gives it its
// direction there; a path that ends where it began goes on smoothly.
std::vector<Vec3> path(const std::vector<Vec3>& points);
Vec3 onPath(const std::vector<Vec3>& path, float t);  // from 0 to 1, as many steps as there are stretches
float pathLength(std::vector<Vec3> points, bool isClosed);

// A Bézier curve is drawn toward its inner points, of which it can have any number.
Vec3 onBezier(std::vector<Vec3> points, float t);

}  // namespace Curves
