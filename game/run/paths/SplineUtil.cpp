/*
 * Passes path questions on to Curves, which does the calculation; the overloads for objects first
 * collect their positions.
 */
#include "game/run/paths/SplineUtil.h"

#include "core/toolkit/Curves.h"
#include "engine/scene/Object.h"

namespace SplineUtil {

std::vector<Vec3> PathControlPointGenerator(const std::vector<Vec3>& path) {
  return Curves::path(path);
}

Vec3 Interp(const std::vector<Vec3>& pts, float t) {
  return Curves::onPath(pts, t);
}

float PathLength(const std::vector<Vec3>& path, bool isClose) {
  return Curves::pathLength(path, isClose);
}

float PathLength(const std::vector<Ref<Object>>& path, bool isClose) {
  std::vector<Vec3> points;
  // Positions are read at the time of the call, so the length does not follow objects that move
  // later. No entry may be null.
  for (const Ref<Object>& one : path) points.push_back(one->position());
  return PathLength(points, isClose);
}

float PathLength(const Object& path1, const Object& path2) {
  return PathLength({path1.position(), path2.position()}, false);
}

}  // namespace SplineUtil
