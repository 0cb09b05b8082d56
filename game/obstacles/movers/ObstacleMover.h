// Moves a part of an obstacle, or a container with all that it carries. Its owner decides when.
//
//   mover.Deserialize(record, object());   // whenever the obstacle gets a place on a road
//   mover.Init(object(), obstacleTrans);   // once, before the first reset
//   mover.Reset();                         // whenever it stands there, ready to start
//   if (mover.activation.IsHeroNear(...)) start();
//   mover.Update();                        // in each frame of the fight since it has started
//
// An obstacle that the hero can ride does this after each `Update`:
//
//   if (isPointActive) isPointActive = mover.CarryHero();
//   if (mover.isMoveEnd) EndAutoMove();
#pragma once

#include "engine/base/Ref.h"
#include "game/obstacles/movers/ObstacleActivation.h"

class Object;
struct ObstacleComponentFieldInfo;
struct ObstacleContainerFieldInfo;

class ObstacleMover {
 public:
  virtual ~ObstacleMover() = default;

  ObstacleActivation activation;
  bool isMoveEnd = false;  // it has reached the end of its way, and rests there

  virtual void Deserialize(const ObstacleComponentFieldInfo& info, Object& owner);
  virtual void Deserialize(const ObstacleContainerFieldInfo& info, Object& owner);
  void Init(const Ref<Object>& owner, const Ref<Object>& moved) {
    Self = owner;
    child = moved;
  }
  virtual void Reset() { isMoveEnd = false; }
  virtual void Update() = 0;
  virtual void OnBecameVisible() {}  // the obstacle comes onto the screen

  // What can end a stop on its way.
  virtual void UpdateFieldTime(int /*fieldId*/, int /*waveIndex*/, float /*fieldTime*/) {}
  virtual void EnemyWaveFinished(int /*fieldId*/, int /*waveIndex*/) {}

  bool CarryHero() const;  // false when something has taken him off

 protected:
  Ref<Object> Self, child;  // the owner, and what moves

 private:
  void PlaceTriggerBox(const ObstacleComponentFieldInfo& info, Object& owner);

  Ref<Object> m_triggerTarget;  // the box that starts the owner; none until it needs one
};
