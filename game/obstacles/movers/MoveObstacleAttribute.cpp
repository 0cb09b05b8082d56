/*
 * Moves the child between two places, in world space or in the space of its parent. Reset only
 * marks the move as new; the first Update lets Begin fix both ends from where the owner stands
 * then. Each frame moves, tests for arrival and turns, and Arrive chooses the next leg.
 */
#include "game/obstacles/movers/MoveObstacleAttribute.h"

#include "engine/base/Clock.h"
#include "engine/scene/Object.h"
#include "game/run/schemes/ObstacleComponentFieldInfo.h"
#include "game/run/schemes/ObstacleContainerFieldInfo.h"

const Record MoveObstacleAttribute::description =
    Record::of<MoveObstacleAttribute>("MoveObstacleAttribute")
        .field("PointA", &MoveObstacleAttribute::PointA);

template <class Info>
void MoveObstacleAttribute::ReadWay(const Info& info) {
  m_offset = info.PointB;
  m_speed = info.moveSpeed;
  m_rotationSmooth = info.rotationSmooth;
  m_isLoop = info.isLoop;
}

void MoveObstacleAttribute::Deserialize(const ObstacleComponentFieldInfo& info, Object& owner) {
  ObstacleMover::Deserialize(info, owner);
  ReadWay(info);
  m_isRestart = info.isRestart;
  m_spaceType = info.spaceType;
}

void MoveObstacleAttribute::Deserialize(const ObstacleContainerFieldInfo& info, Object& owner) {
  ObstacleMover::Deserialize(info, owner);
  ReadWay(info);
  // This kind of record sets no space, so m_spaceType keeps its value.
  m_isRestart = info.isRetart;
}

void MoveObstacleAttribute::Reset() {
  ObstacleMover::Reset();
  m_isBack = false;
  m_isNew = true;
}

void MoveObstacleAttribute::OnBecameVisible() {
  if (child && Self) child->setPosition(Self->position());
}

void MoveObstacleAttribute::Update() {
  if (!child || !Self) return;
  if (std::exchange(m_isNew, false)) Begin();
  if (isMoveEnd) return;
  Vec3 way = Way();
  Vec3 direction = normalized(way);
  // The way is in the parent's space here, so the parent's rotation is applied before the child is
  // moved.
  if (!IsInWorld() && child->parent()) direction = child->parent()->rotation() * direction;
  child->translate(direction * m_speed * Clock::delta());
  // For a way from z 0 to z -2, the product at -1.9 is 0.2 and the move goes on; at -2.1 it is
  // -0.2, so it has arrived.
  if (dot(way, (m_isBack ? m_from : m_to) - Place()) <= 0) Arrive();
  if (!isMoveEnd) Turn();
}

void MoveObstacleAttribute::Begin() {
  child->setPosition(Self->position());
  m_from = IsInWorld() ? Self->position() : Vec3(0);
  m_to = IsInWorld() ? m_from + Self->rotation() * m_offset : m_offset;
}

// Without a loop the first arrival ends the move. A restart in the parent's space begins at PointA
// and not at m_from: with the default values the first leg is 2 units long, and each later one 4.
void MoveObstacleAttribute::Arrive() {
  SetPlace(m_isBack ? m_from : m_to);
  if (m_isBack)
    m_isBack = false;
  else if (!m_isLoop)
    isMoveEnd = true;
  else if (m_isRestart)
    SetPlace(IsInWorld() ? m_from : PointA);
  else
    m_isBack = true;
}

void MoveObstacleAttribute::Turn() {
  Vec3 way = Way();
  // A way of zero length gives no direction to look in.
  if (m_rotationSmooth <= 0 || way == Vec3(0)) return;
  float share = m_rotationSmooth * Clock::delta();
  if (IsInWorld())
    child->setRotation(blend(child->rotation(), Quat::looking(way), share));
  else
    child->setLocalRotation(blend(child->localRotation(), Quat::looking(way), share));
}

Vec3 MoveObstacleAttribute::Way() const {
  return m_isBack ? m_from - m_to : m_to - m_from;
}

Vec3 MoveObstacleAttribute::Place() const {
  return IsInWorld() ? child->position() : child->localPosition();
}

void MoveObstacleAttribute::SetPlace(Vec3 place) {
  IsInWorld() ? child->setPosition(place) : child->setLocalPosition(place);
}
