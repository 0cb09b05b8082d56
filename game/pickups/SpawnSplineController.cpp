/*
 * Feeds the positions of the curve's point objects into a `SplineObstacleInterpolator`, spread
 * evenly over `Duration`, and reads places and rotations back from it. `Setup` must come before
 * any query or `Draw`, and again after a point has moved, since the interpolator is given values,
 * not the objects.
 */
#include "game/pickups/SpawnSplineController.h"

#include "engine/debug/Sketch.h"
#include "engine/scene/Object.h"
#include "game/run/paths/SplineObstacleInterpolator.h"

void SpawnSplineController::Setup(bool isRot, SplineObstacleInterpolator& interpolator) {
  mSplineInterp = interpolator;
  SetupSplineInterpolator();
  interpolator.StartInterpolation(
      isRot, WrapMode == SpawnWrapMode::LOOP ? ObstacleWrapMode::LOOP : ObstacleWrapMode::ONCE);
  drawGizmos = true;
}

void SpawnSplineController::SetupSplineInterpolator() const {
  int count = int(mTransforms.size());
  // Four open points have 3 stretches, closed ones 4. With a `Duration` of 6, the points lie at 0,
  // 2, 4, 6 or at 0, 1.5, 3, 4.5, and the closed curve is back at its start at 6.
  float step = Duration / float(count - 1 + AutoClose);
  mSplineInterp->Reset();
  for (int i = 0; i < count; ++i) {
    const Object& point = *mTransforms[i];
    Quat rotation = point.rotation();
    // Each point looks toward the next one. The last point of an open curve has none and keeps its
    // own rotation; on a closed curve the remainder leads it back to the first.
    if (OrientationMode == SpawnOrientationMode::TANGENT && (i + 1 < count || AutoClose))
      rotation = Quat::looking(mTransforms[(i + 1) % count]->position() - point.position(), point.up());
    mSplineInterp->AddPoint(point.position(), rotation, step * float(i));
  }
  if (AutoClose) mSplineInterp->SetAutoCloseMode(step * float(count));
}

Vec3 SpawnSplineController::getPointAtTime(float time) const {
  return mSplineInterp->GetHermiteAtTime(time);
}

Quat SpawnSplineController::GetQuaternionAtTime(float time) const {
  return mSplineInterp->GetQuaternionAtTime(time);
}

void SpawnSplineController::Draw() const {
  // A deleted point leaves an empty reference, so nothing is drawn until the list has been
  // cleaned.
  if (!drawGizmos || !HasCurve() || std::ranges::any_of(mTransforms, std::logical_not<>())) return;
  constexpr float kStep = 0.05f;
  std::vector<Vec3> line{mTransforms.front()->position()};
  for (float time = 0; time < Duration; time += kStep) line.push_back(getPointAtTime(time));
  Sketch::path(line, Sketch::kYellow);
}
