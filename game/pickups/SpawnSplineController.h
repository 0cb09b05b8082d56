// The curve along which a designer lays coins. It goes through movable objects.
#pragma once

#include "engine/base/Ref.h"
#include "engine/math/Math.h"

class Object;
class SplineObstacleInterpolator;

enum class SpawnOrientationMode { NODE, TANGENT };  // coins look as the points do, or along the curve
enum class SpawnWrapMode { ONCE, LOOP };

struct SpawnSplineController {
  float Duration = 10;  // the time at its end
  SpawnOrientationMode OrientationMode = SpawnOrientationMode::NODE;
  SpawnWrapMode WrapMode = SpawnWrapMode::ONCE;
  bool AutoClose = false;
  bool drawGizmos = true;
  std::vector<Ref<Object>> mTransforms;

  bool HasCurve() const { return mTransforms.size() > 1; }
  void Setup(bool isRot, SplineObstacleInterpolator& interpolator);  // throws with fewer than two points
  void SetupSplineController(std::vector<Ref<Object>> points) { mTransforms = std::move(points); }
  void Clear() { mTransforms.clear(); }

  Vec3 getPointAtTime(float time) const;
  Quat GetQuaternionAtTime(float time) const;
  Vec3 getPoint(float percent) const { return getPointAtTime(Duration * percent); }
  Quat getQuaternion(float percent) const { return GetQuaternionAtTime(Duration * percent); }

  void Draw() const;

 private:
  void SetupSplineInterpolator() const;
  Ref<SplineObstacleInterpolator> mSplineInterp;
};
