/*
 * Turns the buttons of the duel screen into actions of the hero, after asking whether he listens
 * at present and whether a running lesson allows it. Walking only sets the held key of
 * PlayerControl, blows and rolls go to the fighter, and skills go to SkillManage with his
 * DuelCaster.
 */
#include "game/pk/DuelInterface.h"

#include "game/hero/control/PlayerControl.h"
#include "game/pk/Duel.h"
#include "game/pk/DuelCaster.h"
#include "game/pk/HeroFighter.h"
#include "game/pk/PKTutorial.h"
#include "game/skills/SkillManage.h"
#include "ui/gear/skills/SkillConfig.h"

namespace {

HeroFighter& fighter() {
  return *Duel::instance->player;
}
PKTutorial& lessons() {
  return *PKTutorial::instance;
}

// A lesson teaches one thing at a time.
bool isRefused(PKTutorialType wanted) {
  // A button that is let through also takes the lesson's hint away, so ask this only when one is
  // really pressed.
  if (!fighter().acceptsButtons() || lessons().IsPKTutorialTypeEscept(wanted)) return true;
  lessons().HidePKTutorialUI();
  return false;
}

// A lesson allows what it teaches: with keys, two presses are the roll, and away from the opponent is the guard.
bool canWalk(HoldDirKey key) {
  if (!lessons().isOn() || lessons().pkType() == PKTutorialType::翻滚) return true;
  // Away is the key against the way he faces: while he faces right, that is Left.
  bool isAway = (key == HoldDirKey::Left) != fighter().isLeft();
  if (!isAway || lessons().IsPKTutorialTypeEscept(PKTutorialType::防御)) return false;
  lessons().HidePKTutorialUI();
  return true;
}

bool canCast(bool isPet) {
  // One skill at a time, and none during a finisher of either fighter. The skill of a pet does not
  // need its fighter to be free.
  return fighter().acceptsButtons() && !lessons().isOn() && !SkillManage::isSkill() &&
         !fighter().CheckPKFinish() && !fighter().other().CheckPKFinish() && (isPet || fighter().isFree());
}

bool cast(const std::shared_ptr<SkillConfig>& skill, bool isPet) {
  if (!canCast(isPet)) return false;
  auto& caster = static_cast<DuelCaster&>(*fighter().caster);
  // Set before UseSkill, because the caster passes this value on with each hit, and a former skill
  // may have left another one.
  caster.hurtValue = skill->hurtValue();
  return SkillManage::instance->UseSkill(skill->skillType, isPet, skill, caster);
}

}  // namespace

bool DuelInterface::getRoleDirection() {
  return !fighter().isLeft();
}
void DuelInterface::roleMoveToRight() {
  if (canWalk(HoldDirKey::Right)) PlayerControl::instance->holdKeyType = HoldDirKey::Right;
}
void DuelInterface::roleMoveToleLeft() {
  if (canWalk(HoldDirKey::Left)) PlayerControl::instance->holdKeyType = HoldDirKey::Left;
}

void DuelInterface::roleReleaseAttackSkill() {
  if (!isRefused(PKTutorialType::攻击)) fighter().CheckDoubleAttack();
}
bool DuelInterface::roleReleaseSpecialAttack() {
  return fighter().acceptsButtons() && !lessons().isOn() && fighter().CheckSpecialAttack();
}
bool DuelInterface::roleReleasePKFinishAttack() {
  return fighter().acceptsButtons() && !lessons().isOn() && fighter().CheckPKFinishAttack();
}
bool DuelInterface::roleReleasePKRoll() {
  return !isRefused(PKTutorialType::翻滚) && fighter().UsePKRoll();
}

bool DuelInterface::CanUseSkill(const std::shared_ptr<SkillConfig>&, int) {
  // The answer depends on the fighters alone and is the same for each skill and button.
  return canCast(false);
}
bool DuelInterface::UseSkill(const std::shared_ptr<SkillConfig>& skill, int) {
  return cast(skill, false);
}
bool DuelInterface::UseSkillPet(const std::shared_ptr<SkillConfig>& skill) {
  return cast(skill, true);
}
