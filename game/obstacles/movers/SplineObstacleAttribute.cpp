/*
 * Moves the child along a smooth path whose points are relative to the owner. Deserialize only
 * copies the record, and Reset turns the points into world space, so Reset has to follow whenever
 * the owner gets a new place. Update then places the child by m_time, which grows by frame time
 * times speed up to Duration.
 */
#include "game/obstacles/movers/SplineObstacleAttribute.h"

#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/scene/Object.h"
#include "game/run/paths/SplineObstacleInterpolator.h"
#include "game/run/schemes/ObstacleComponentFieldInfo.h"
#include "game/run/schemes/ObstacleContainerFieldInfo.h"

const Record SplineObstacleAttribute::description =
    Record::of<SplineObstacleAttribute>("SplineObstacleAttribute")
        .field("Duration", &SplineObstacleAttribute::Duration);

template <class Info>
void SplineObstacleAttribute::ReadPath(const Info& info) {
  m_isLoop = info.isLoop;
  m_isClosed = info.AutoClose;
  m_speed = info.moveSpeed;
  m_points = info.splineNodePos;
  m_rotations = info.splineNodeRot;
  // BuildPath reads one rotation for each point, so both lists need the same length.
  m_rotations.resize(m_points.size());
}

void SplineObstacleAttribute::Deserialize(const ObstacleComponentFieldInfo& info, Object& owner) {
  ObstacleMover::Deserialize(info, owner);
  ReadPath(info);
}

void SplineObstacleAttribute::Deserialize(const ObstacleContainerFieldInfo& info, Object& owner) {
  ObstacleMover::Deserialize(info, owner);
  ReadPath(info);
}

void SplineObstacleAttribute::Reset() {
  ObstacleMover::Reset();
  m_time = 0;
  m_path = nullptr;
  isMoveEnd = m_points.size() < 2;  // or whoever rides on it would never get off
  if (!Self) return;
  if (isMoveEnd) return Console::error("{} 的曲线少于两个引导点", Self->path());
  m_path = Self->getOrAdd<SplineObstacleInterpolator>();
  BuildPath();
}

void SplineObstacleAttribute::BuildPath() {
  int count = int(m_points.size());
  // Each stretch takes the same time, however long it is. A closed path has one more, back to its
  // first point: five points in 10 seconds give 2 seconds a stretch, or 2.5 if it is open.
  float step = Duration / float(m_isClosed ? count : count - 1);
  Quat looking = Quat::none();
  m_path->Reset();
  for (int i = 0; i < count; ++i) {
    Vec3 here = Self->toWorld(m_points[i]);
    // The last point of an open path has no next one and keeps the direction of the stretch before
    // it.
    if (i + 1 < count || m_isClosed) {
      Vec3 next = Self->toWorld(m_points[(i + 1) % count]);
      // The direction comes from the points; the node's rotation only says which way is up.
      looking = Quat::looking(next - here, Self->rotation() * (m_rotations[i] * kUp));
    }
    m_path->AddPoint(here, looking, step * float(i));
  }
  if (m_isClosed) m_path->SetAutoCloseMode(Duration);
  m_path->StartInterpolation(true, ObstacleWrapMode::ONCE);
}

Vec3 SplineObstacleAttribute::getPointAtTime(float time) const {
  return m_path->GetHermiteAtTime(time);
}
Quat SplineObstacleAttribute::getQuaternion(float percent) const {
  return m_path->GetQuaternionAtTime(Duration * percent);
}

void SplineObstacleAttribute::Update() {
  if (!child || !m_path) return;
  Place(m_time);
  m_time += Clock::delta() * m_speed;
  if (m_time < Duration) return;
  if (m_isLoop) {
    // Keeps what the frame ran over: 10.03 of 10 goes on at 0.03, without a jerk.
    m_time -= Duration;
  } else {
    isMoveEnd = true;
    Place(Duration);  // the hero gets off exactly there, however long the last frame was
  }
}

void SplineObstacleAttribute::Place(float time) {
  child->setPosition(getPointAtTime(time));
  child->setRotation(m_path->GetQuaternionAtTime(time));
}
