/*
 * Moves the child to and fro between this object and PointB, which follows the object's rotation.
 * m_isBack holds the present direction and flips near each end.
 */
#include "game/obstacles/movers/ObstacleMotorCS.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"

const Record ObstacleMotorAttribute::description =
    Record::of<ObstacleMotorAttribute, PlacedData>("ObstacleMotorAttribute")
        .FIELDS(ObstacleMotorAttribute, PointB, Speed, MinDis, RoationSmooth);

const Class ObstacleMotorCS::description =
    Class::of<ObstacleMotorCS>("ObstacleMotorCS")
        .FIELDS(ObstacleMotorCS, child, PointB, Speed, MinDis, RoationSmooth);

void ObstacleMotorCS::Rest() {
  if (child) child->setPosition(object().position());
}

void ObstacleMotorCS::onLateFrame() {
  if (!m_isSeen) return Rest();
  if (!child) return;
  Vec3 here = object().position(), there = here + object().rotation() * PointB;
  Vec3 way = (m_isBack ? here : there) - child->position();
  // The step never exceeds the way left: at speed 3, a frame of 0.1 seconds allows 0.3, but with
  // 0.2 left it goes 0.2.
  float step = std::min(Speed * Clock::delta(), length(way));
  child->translate(normalized(way) * step);
  if (length(way) - step <= MinDis) m_isBack = !m_isBack;

  // It looks at the point from which it comes.
  Vec3 behind = (m_isBack ? there : here) - child->position();
  // Exactly on that point there is no direction to look in, so the rotation stays.
  if (behind == Vec3(0)) return;
  child->setRotation(blend(child->rotation(), Quat::looking(behind), RoationSmooth * Clock::delta()));
}
