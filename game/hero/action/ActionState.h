// What a hero can do.
#pragma once

#include "engine/base/Names.h"

enum class ActionState {
  None,  // the next input decides
  Stand,
  Run,
  Attack,
  Skill,
  SkillBQ,  // gathers strength for a skill
  Hurt,
  Dead,
  SkillNext,
  CG,  // watches a scene
  Bounce,
  Fall,
  WeakFail,
  EndSkill,  // a finisher, which the enemy directs
  BossAction,
  HeadWeakFail,
  Push,  // an enemy takes him along
  SpecialAttack,
  DefendMoveBack,
  Roll,
  PKHurt,
  PKHurtFly,
  PKFinishStart,
  PKFinishRush,
  PKFinishAction,
  PKFinishHurt,
  PKStart,
  PKDead,
  PKWin,
};
const Names& names(ActionState);

template <class... S>
bool isOneOf(ActionState state, S... states) {
  return ((state == states) || ...);
}
