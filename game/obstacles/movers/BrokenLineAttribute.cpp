/*
 * Moves the child along a list of points, one segment at a time. BeginSegment sets target and
 * direction, Move goes there and advances m_next, and a stop holds everything until a field time
 * or a finished wave calls GoOn. At the end the owner may go back to the pool.
 */
#include "game/obstacles/movers/BrokenLineAttribute.h"

#include "engine/base/Clock.h"
#include "engine/scene/Object.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/schemes/ObstacleComponentFieldInfo.h"

const Record BrokenLineAttribute::description = Record::of<BrokenLineAttribute>("BrokenLineAttribute");

void BrokenLineAttribute::Deserialize(const ObstacleComponentFieldInfo& info, Object& owner) {
  ObstacleMover::Deserialize(info, owner);
  m_points = info.brokenLinePoints;
  m_autoRecycle = info.autoRecycle;
  m_isSteering = info.isSteering;
  m_speedSteering = info.speedSteering;
}

void BrokenLineAttribute::Reset() {
  ObstacleMover::Reset();
  m_isWaiting = false;
  m_next = 1;
  BeginSegment();
  if (m_points.empty() || !child) return;
  child->setLocalPosition(m_points[0].point);
  Face();
}

void BrokenLineAttribute::BeginSegment() {
  // With three points m_next runs 1, 2, 3, and 3 ends the move. An empty list or a single point
  // ends it at once.
  isMoveEnd = m_next >= m_points.size() || !Self;
  if (isMoveEnd) return;
  // Target and direction are fixed in world space here, so an owner that moves during the segment
  // does not shift them.
  m_target = Self->toWorld(m_points[m_next].point);
  m_direction = normalized(m_target - Self->toWorld(m_points[m_next - 1].point));
}

void BrokenLineAttribute::Update() {
  if (!child || m_isWaiting) return;
  if (!isMoveEnd) {
    Move();
    Steer();
  } else if (m_autoRecycle) {
    SpawnManager::instance->PutbackSpawnObject(Self);
  }
}

void BrokenLineAttribute::Move() {
  // The speed belongs to the point being left.
  child->translate(m_direction * m_points[m_next - 1].speed * Clock::delta());
  // Zero or less means that the target is reached or passed; a long frame may overshoot, so the
  // child is then set exactly on it.
  if (dot(m_direction, m_target - child->position()) > 0) return;
  child->setPosition(m_target);
  // Read before m_next advances, since it belongs to the point just reached. A stop at the last
  // point is not waited for.
  bool isStop = m_points[m_next].activeType != BrokenLineActiveType::无;
  ++m_next;
  BeginSegment();
  m_isWaiting = isStop && !isMoveEnd;
  if (!m_isWaiting) Face();
}

void BrokenLineAttribute::Face() {
  if (m_isSteering && m_speedSteering <= 0) child->setRotation(Quat::looking(m_direction));
}

void BrokenLineAttribute::Steer() {
  if (!m_isSteering || m_speedSteering <= 0) return;
  float share = m_speedSteering * Clock::delta();
  child->setRotation(blend(child->rotation(), Quat::looking(m_direction), share));
}

void BrokenLineAttribute::GoOn() {
  m_isWaiting = false;
  Face();
}

const BrokenLinePointData* BrokenLineAttribute::WaitsAt(
    BrokenLineActiveType type, int fieldId, int waveIndex) const {
  if (!m_isWaiting) return nullptr;
  // While it waits, m_next already names the following point, so the stop is the one before.
  const BrokenLinePointData& here = m_points[m_next - 1];
  bool isFor = here.activeType == type && here.fieldId == fieldId && here.enemyContainerID == waveIndex;
  return isFor ? &here : nullptr;
}

void BrokenLineAttribute::UpdateFieldTime(int fieldId, int waveIndex, float fieldTime) {
  const BrokenLinePointData* stop = WaitsAt(BrokenLineActiveType::时间激活, fieldId, waveIndex);
  if (stop && fieldTime >= stop->activeTime) GoOn();
}

void BrokenLineAttribute::EnemyWaveFinished(int fieldId, int waveIndex) {
  if (WaitsAt(BrokenLineActiveType::怪物死光激活, fieldId, waveIndex)) GoOn();
}
