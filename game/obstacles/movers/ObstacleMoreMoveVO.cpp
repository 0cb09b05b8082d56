#include "game/obstacles/movers/ObstacleMoreMoveVO.h"

#include "engine/scene/Object.h"

Vec3 ObstacleChange::step(float dt) {
  passed += dt;
  isRunning = passed < seconds;
  return blend(from, to, passed / seconds);
}

void ObstacleMoreMoveVO::start(Vec3 from, Vec3 endVec, float totalTime) {
  if (totalTime > 0)
    m_change.start(from, endVec, totalTime);
  else
    set(endVec);
}

ObstacleMoreMovePosVO::ObstacleMoreMovePosVO(Object& transVal, Vec3 endVec, float totalTime) {
  trans = transVal;
  start(transVal.localPosition(), endVec, totalTime);
}

void ObstacleMoreMovePosVO::set(Vec3 value) {
  trans->setLocalPosition(value);
}

ObstacleMoreMoveRotVO::ObstacleMoreMoveRotVO(Object& transVal, Vec3 endVec, float totalTime) {
  trans = transVal;
  start(transVal.localEuler(), endVec, totalTime);
}

void ObstacleMoreMoveRotVO::set(Vec3 value) {
  trans->setLocalEuler(value);
}

void ObstacleMultAnimMoveVO::SetPosMove(Vec3 endVec, float totalTime) {
  if (totalTime <= 0) return;
  m_move.start(trans->localPosition(), trans->localPosition() + endVec, totalTime);
}

void ObstacleMultAnimMoveVO::SetRotMove(Vec3 endVec, float totalTime) {
  if (totalTime <= 0) return;
  m_turn.start(trans->localEuler(), trans->localEuler() + endVec, totalTime);
}

void ObstacleMultAnimMoveVO::Update(float dt) {
  if (!trans) m_move.isRunning = m_turn.isRunning = false;
  if (m_move.isRunning) trans->setLocalPosition(m_move.step(dt));
  if (m_turn.isRunning) trans->setLocalEuler(m_turn.step(dt));
}
