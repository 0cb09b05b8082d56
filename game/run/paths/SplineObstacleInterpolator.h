// A smooth path through points with times. Whoever uses it keeps the time and asks where on the path that is.
//
//   path->Reset();
//   path->AddPoint(from, Quat::none(), 0, {0, 1});
//   path->AddPoint(to, Quat::none(), 2, {0, 1});
//   path->StartInterpolation(false, ObstacleWrapMode::ONCE);
//   Vec3 halfway = path->GetHermiteAtTime(1);
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

enum class ObstacleEndPointsMode { AUTO, AUTOCLOSED, EXPLICIT };
enum class ObstacleWrapMode { ONCE, LOOP };

class SplineObstacleInterpolator final : public Component {
 public:
  static const Class description;

  void Reset();
  void AddPoint(Vec3 pos, const Quat& quat, float timeInSeconds, Vec2 easeInOut);
  void SetAutoCloseMode(float joiningPointTime);  // the path ends at its first point
  void SetExplicitMode();  // the first and the last point only give the path its direction
  void StartInterpolation(bool bRotations, ObstacleWrapMode mode);

  Vec3 GetHermiteAtTime(float timeParam) const;
  Quat GetQuaternionAtTime(float timeParam) const;
};
