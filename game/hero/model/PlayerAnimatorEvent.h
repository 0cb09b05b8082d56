// Asks a role's model to play an animation. The model is the sender, so that no other model answers.
//
//   GameEventDispatcher::dispatcherEvent(*model, PlayerAnimatorEvent(PlayerAnimatorEventType::Success));
#pragma once

#include "core/events/GameEvent.h"

enum class PlayerAnimatorEventType {
  Stand,
  Run,
  Attack,  // the group, the hit
  Hurt,
  Dead,
  Skill,
  SkillBQ,
  SkillNext,
  Resurrect,
  Success,
  Select,
  WakeUp,
  Swing,
  CG,
  Fall,
  FallGround,
  Bounce,
  WingLevelUp,
  Fail,
  Push,
  SpecialAttack,
  DefendMoveBack,
  Roll,
  PKFinishHurt,
  HurtFlyUp,
  HurtFlyFall,
  HurtFlyStand,
  PKStart,
  PKWin,
  PKDead_Ground,
};

struct PlayerAnimatorEvent : GameEvent {
  static constexpr const char* Tag = "Player_Animator_Evt";
  explicit PlayerAnimatorEvent(PlayerAnimatorEventType type, int param1 = 0, int param2 = 0)
      : GameEvent(Tag), eventType(type), param1(param1), param2(param2) {}

  PlayerAnimatorEventType eventType;
  int param1, param2;
};
