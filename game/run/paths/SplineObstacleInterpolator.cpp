#include "game/run/paths/SplineObstacleInterpolator.h"

#include "engine/scene/Class.h"

const Class SplineObstacleInterpolator::description =
    Class::of<SplineObstacleInterpolator>("SplineObstacleInterpolator");

void SplineObstacleInterpolator::Reset() {}
void SplineObstacleInterpolator::AddPoint(Vec3, const Quat&, float, Vec2) {}
void SplineObstacleInterpolator::SetAutoCloseMode(float) {}
void SplineObstacleInterpolator::SetExplicitMode() {}
void SplineObstacleInterpolator::StartInterpolation(bool, ObstacleWrapMode) {}
Vec3 SplineObstacleInterpolator::GetHermiteAtTime(float) const {
  return Vec3(0);
}
Quat SplineObstacleInterpolator::GetQuaternionAtTime(float) const {
  return Quat::none();
}
