// The game's answers to panels in a duel: the buttons of its screen lead a `HeroFighter`.
#pragma once

#include "game/run/control/SarvelUIGameInterface.h"

class DuelInterface final : public SarvelUIGameInterface {
 public:
  bool getRoleDirection() override;
  void roleMoveToRight() override;
  void roleMoveToleLeft() override;
  void roleReleaseAttackSkill() override;
  bool roleReleaseSpecialAttack() override;
  bool roleReleasePKFinishAttack() override;
  bool roleReleasePKRoll() override;

  bool CanUseSkill(const std::shared_ptr<SkillConfig>& skill, int buttonID) override;
  bool UseSkill(const std::shared_ptr<SkillConfig>& skill, int buttonID) override;
  bool UseSkillPet(const std::shared_ptr<SkillConfig>& skill) override;
  using SarvelUIGameInterface::UseSkill;
};
