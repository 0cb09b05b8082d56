// What the hero does: he stands, runs, strikes, is hurt. Others change it through `SetState` only.
#pragma once

#include "engine/base/Names.h"
#include "engine/scene/Component.h"

struct PlayerAttackData;

enum class ActionState {
  None,  // the next input decides
  Stand,
  Run,
  Attack,
  Skill,
  SkillBQ,
  Hurt,
  Dead,
  SkillNext,
  CG,
  Bounce,
  Fall,
  WeakFail,
  EndSkill,
  BossAction,
  HeadWeakFail,
  Push,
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

class PlayerAction final : public Component {
 public:
  static const Class description;

  ActionState curState = ActionState::None;
  float curHurtHeight = 0;  // how high a hit has thrown him
  bool isWinState = false;  // he has won, and will show it after the slow motion
  bool isBounceToBoss = false;

  void SetState(ActionState /*state*/, int /*parameter*/ = 0) {}

  // The player's buttons. These answer whether something has begun.
  void CheckDoubleAttack() {}
  bool CheckSpecialAttack() { return false; }
  bool CheckPKFinishAttack() { return false; }
  bool UsePKRoll() { return false; }

  bool IsAttackState() const { return false; }
  bool IsHurtState() const { return false; }
  bool IsForceHurtState() const { return false; }  // he is thrown back
  bool IsEndSkillState() const { return false; }
  bool IsBounceState() const { return false; }
  bool IsPlayerCanDead() const { return true; }

  void StartAutoRun() {}
  void EndAutoRun() {}

  const PlayerAttackData* GetLastAttackData() const {
    return nullptr;
  }                                                      // the last blow of his chain; may be none
  void CheckCurHurtEnemy(const Component& /*enemy*/) {}  // it lost health, and its bar may be on the screen
};
