// The length of a smooth path through points.
#pragma once

#include <vector>

#include "engine/base/Ref.h"
#include "engine/math/Math.h"

class Object;

namespace SplineUtil {

std::vector<Vec3> PathControlPointGenerator(const std::vector<Vec3>& path);
Vec3 Interp(const std::vector<Vec3>& pts, float t);  // t from 0 to 1

float PathLength(const std::vector<Vec3>& path, bool isClose);
float PathLength(const std::vector<Ref<Object>>& path, bool isClose);
float PathLength(const Object& path1, const Object& path2);

}  // namespace SplineUtil
