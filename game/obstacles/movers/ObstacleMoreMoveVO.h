// Moves or turns a part of an obstacle within a time. The obstacle steps it, so it waits while the fight does.
//
//   m_moves.push_back(std::make_unique<ObstacleMoreMovePosVO>(door, Vec3{0, 3, 0}, 0.5f));
//   for (auto& move : m_moves) move->Update(Clock::delta());
//   std::erase_if(m_moves, [](const auto& move) { return move->IsComplete(); });
#pragma once

#include "engine/base/Ref.h"
#include "engine/math/Math.h"

class Object;

// Where a change stands between its start and its end.
struct ObstacleChange {
  Vec3 from{0}, to{0};
  float seconds = 0, passed = 0;
  bool isRunning = false;

  void start(Vec3 first, Vec3 last, float time) { *this = {first, last, time, 0, true}; }
  Vec3 step(float dt);
};

class ObstacleMoreMoveVO {
 public:
  virtual ~ObstacleMoreMoveVO() = default;

  void SetTrans(const Ref<Object>& transVal) { trans = transVal; }
  void Update(float dt) {
    if (trans && m_change.isRunning) set(m_change.step(dt));
  }
  bool IsComplete() const { return !m_change.isRunning; }

 protected:
  void start(Vec3 from, Vec3 endVec, float totalTime);
  virtual void set(Vec3 value) = 0;

  Ref<Object> trans;

 private:
  ObstacleChange m_change;
};

// To a position, relative to the parent.
class ObstacleMoreMovePosVO final : public ObstacleMoreMoveVO {
 public:
  ObstacleMoreMovePosVO(Object& transVal, Vec3 endVec, float totalTime);

 private:
  void set(Vec3 value) override;
};

// To angles in degrees. Each counts up or down to its end, and never takes the shorter way.
class ObstacleMoreMoveRotVO final : public ObstacleMoreMoveVO {
 public:
  ObstacleMoreMoveRotVO(Object& transVal, Vec3 endVec, float totalTime);

 private:
  void set(Vec3 value) override;
};

// A move and a turn at the same time, by so much from where the part stands.
class ObstacleMultAnimMoveVO {
 public:
  void SetTrans(const Ref<Object>& transVal) { trans = transVal; }
  void SetPosMove(Vec3 endVec, float totalTime);
  void SetRotMove(Vec3 endVec, float totalTime);
  void Update(float dt);
  bool IsComplete() const { return !m_move.isRunning && !m_turn.isRunning; }

 private:
  Ref<Object> trans;
  ObstacleChange m_move, m_turn;
};
