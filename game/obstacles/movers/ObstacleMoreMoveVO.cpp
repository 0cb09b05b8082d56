/*
 * Blends the local position and the local angles of one object, each with a time of its own. The
 * constructors and the Set methods store both ends, and each Update steps what is still running.
 */
#include "game/obstacles/movers/ObstacleMoreMoveVO.h"

#include "engine/scene/Object.h"

Vec3 ObstacleMoreMoveVO::Change::step(float dt) {
  passed += dt;
  // The step that reaches the end clears the flag but still returns a value, which Update sets.
  isRunning = passed < seconds;
  return blend(from, to, passed / seconds);
}

void ObstacleMoreMoveVO::Update(float dt) {
  // Without an object both changes stop, so IsComplete turns true instead of waiting for ever.
  if (!trans) m_move.isRunning = m_turn.isRunning = false;
  if (m_move.isRunning) trans->setLocalPosition(m_move.step(dt));
  if (m_turn.isRunning) trans->setLocalEuler(m_turn.step(dt));
}

ObstacleMoreMovePosVO::ObstacleMoreMovePosVO(Object& transVal, Vec3 endVec, float totalTime) {
  trans = transVal;
  if (totalTime > 0)
    m_move.start(transVal.localPosition(), endVec, totalTime);
  else
    transVal.setLocalPosition(endVec);
}

ObstacleMoreMoveRotVO::ObstacleMoreMoveRotVO(Object& transVal, Vec3 endVec, float totalTime) {
  trans = transVal;
  if (totalTime > 0)
    m_turn.start(transVal.localEuler(), endVec, totalTime);
  else
    transVal.setLocalEuler(endVec);
}

void ObstacleMultAnimMoveVO::SetPosMove(Vec3 endVec, float totalTime) {
  // SetTrans must come first, since the start is read from the object. From height 1, a move by 3
  // ends at 4.
  if (totalTime > 0) m_move.start(trans->localPosition(), trans->localPosition() + endVec, totalTime);
}

void ObstacleMultAnimMoveVO::SetRotMove(Vec3 endVec, float totalTime) {
  if (totalTime > 0) m_turn.start(trans->localEuler(), trans->localEuler() + endVec, totalTime);
}
