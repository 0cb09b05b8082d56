/*
 * Computes places on smooth curves through points, the length of such a curve, and places on
 * Bézier curves. `path` must come first: it adds a point at each end, and `onPath` expects a list
 * with these additions. `pathLength` does both itself and takes the plain points.
 */
#include "core/toolkit/Curves.h"

#include <cmath>

#include "core/toolkit/MathUtils.h"

namespace Curves {
namespace {

constexpr int kPiecesPerPoint = 20;  // straight pieces, whose lengths are added up
constexpr float kSamePlace = 1e-10f;

bool isLoop(const std::vector<Vec3>& points) {
  Vec3 gap = points.back() - points.front();
  // Closed means that the ends lie within 0.00001 of each other, as the distance is squared. Two
  // points never make a loop.
  return points.size() > 2 && glm::dot(gap, gap) < kSamePlace;
}

}  // namespace

std::vector<Vec3> path(const std::vector<Vec3>& points) {
  if (points.size() < 2) return points;
  std::size_t last = points.size() - 1;
  // Each stretch needs four points, so the ends get a neighbour by mirroring: before 0 and 3 comes
  // -3.
  std::vector<Vec3> path{2.f * points[0] - points[1]};
  path.insert(path.end(), points.begin(), points.end());
  path.push_back(2.f * points[last] - points[last - 1]);
  if (isLoop(points)) {
    // In a loop the last point repeats the first, so the neighbours across the seam are the real
    // ones.
    path.front() = points[last - 1];
    path.back() = points[1];
  }
  return path;
}

Vec3 onPath(const std::vector<Vec3>& path, float t) {
  if (path.size() < 4) return path.empty() ? Vec3(0) : path.back();
  int stretches = int(path.size()) - 3;
  float at = clamp01(t) * float(stretches);
  // With 5 points there are 2 stretches, and t = 0.75 is halfway through the second. At t = 1 the
  // limit keeps the last stretch; without it `path[from + 3]` would lie beyond the end.
  int from = std::min(int(at), stretches - 1);
  return MathUtils::CubicInterpolation(path[from], path[from + 1], path[from + 2], path[from + 3], at - from);
}

float pathLength(std::vector<Vec3> points, bool isClosed) {
  if (points.size() < 2) return 0;
  // Counted before the closing point is added, so 3 points give 60 pieces either way.
  int pieces = kPiecesPerPoint * int(points.size());
  if (isClosed) points.push_back(points.front());
  std::vector<Vec3> curve = path(points);
  float sum = 0;
  for (int i = 0; i < pieces; ++i)
    sum += length(onPath(curve, float(i + 1) / pieces) - onPath(curve, float(i) / pieces));
  return sum;
}

Vec3 onBezier(const std::vector<Vec3>& points, float t) {
  Vec3 place(0);
  float ways = 1;  // to take i of the steps: each point's weight
  for (int i = 0, last = int(points.size()) - 1; i <= last; ++i) {
    place += ways * std::pow(t, float(i)) * std::pow(1 - t, float(last - i)) * points[i];
    // Makes each binomial coefficient from the one before: four points get 1, 3, 3, 1.
    ways *= float(last - i) / float(i + 1);
  }
  return place;
}

}  // namespace Curves
