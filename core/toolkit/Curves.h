// Makes smooth paths from any number of points.
//
//   float length = Curves::pathLength(points, false);
//   Vec3 middle = Curves::onPath(Curves::path(points), 0.5f);
#pragma once

#include <vector>

#include "engine/math/Math.h"

namespace Curves {

// A path goes through all its points. `path` adds a point at each end, which gives the path its direction there. When
// the last point is the first one, the path has no corner there.
std::vector<Vec3> path(const std::vector<Vec3>& points);
// For `t` from 0 to 1. It takes the same time between any two points.
Vec3 onPath(const std::vector<Vec3>& path, float t);
float pathLength(std::vector<Vec3> points, bool isClosed);

// A Bézier curve begins at the first point and ends at the last one. It only comes near the others.
Vec3 onBezier(const std::vector<Vec3>& points, float t);

}  // namespace Curves
