// Moves and turns a part of an obstacle within a time. `ObstacleSequence` steps it, so it waits while the fight does.
//
//   ObstacleMoreMovePosVO move(door, {0, 3, 0}, 0.5f);
//   move.Update(Clock::delta());
#pragma once

#include "engine/base/Ref.h"
#include "engine/math/Math.h"

class Object;

class ObstacleMoreMoveVO {
 public:
  void SetTrans(const Ref<Object>& transVal) { trans = transVal; }
  void Update(float dt);
  bool IsComplete() const { return !m_move.isRunning && !m_turn.isRunning; }

 protected:
  struct Change {
    Vec3 from{0}, to{0};
    float seconds = 0, passed = 0;
    bool isRunning = false;

    void start(Vec3 first, Vec3 last, float time) { *this = {first, last, time, 0, true}; }
    Vec3 step(float dt);
  };

  Ref<Object> trans;
  Change m_move, m_turn;
};

// To a position, relative to the parent.
struct ObstacleMoreMovePosVO : ObstacleMoreMoveVO {
  ObstacleMoreMovePosVO(Object& transVal, Vec3 endVec, float totalTime);
};

// To angles in degrees. Each counts up or down to its end, and never takes the shorter way.
struct ObstacleMoreMoveRotVO : ObstacleMoreMoveVO {
  ObstacleMoreMoveRotVO(Object& transVal, Vec3 endVec, float totalTime);
};

// A move and a turn at the same time, by so much from where the part stands.
struct ObstacleMultAnimMoveVO : ObstacleMoreMoveVO {
  void SetPosMove(Vec3 endVec, float totalTime);
  void SetRotMove(Vec3 endVec, float totalTime);
};
