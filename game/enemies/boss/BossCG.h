// The scene in which the player first sees the boss, before the field where he fights. The road plays it: see `ObstacleCG`.
#pragma once

#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class Animator;

class BossCG final : public Component {
 public:
  static const Class description;
  static inline Singleton<BossCG> instance;  // the one that plays now

  Ref<Animator> m_animator;  // has the state "CG"
  Ref<Object> m_objectBoss;

  void Reset();                                            // stands at its beginning, without the boss
  void init();                                             // plays
  void Finish();                                           // the boss is gone
  static bool s_isLockPlayer() { return bool(instance); }  // the hero has to look on

 private:
  Routine release();
  RoutineSlot m_releasing;
};
