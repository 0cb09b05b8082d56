/*
 * Turns animation requests into triggers and parameters of an animator. The type of an event is
 * the index into a table of functions, and each of these passes on as many of the event's two
 * numbers as its operation takes. Most operations only set values for the animator; those that
 * cannot wait first end a blend that is under way, or have the new pose shown at once.
 */
#include "game/hero/model/PlayerAnimatorControl.h"

#include "engine/animation/Animator.h"
#include "game/hero/model/PlayerAnimatorEvent.h"

const Class PlayerAnimatorControl::description =
    Class::of<PlayerAnimatorControl, AnimatorControl>("PlayerAnimatorControl");
const Class WingAnimatorControl::description =
    Class::of<WingAnimatorControl, PlayerAnimatorControl>("WingAnimatorControl");

namespace {

using Animated = PlayerAnimatorControl;
using Cue = PlayerAnimatorEvent;
using Play = void (*)(Animated&, const Cue&);

// The three forms of `run` differ only in the parameters of the operation, so the table can hold
// operations with none, one or two numbers as the same kind of pointer.
template <void (Animated::*operation)()>
void run(Animated& control, const Cue&) {
  (control.*operation)();
}
template <void (Animated::*operation)(int)>
void run(Animated& control, const Cue& event) {
  (control.*operation)(event.param1);
}
template <void (Animated::*operation)(int, int)>
void run(Animated& control, const Cue& event) {
  (control.*operation)(event.param1, event.param2);
}

// In the order of `PlayerAnimatorEventType`.
constexpr Play kPlays[] = {
    run<&Animated::playStand>,         run<&Animated::playRun>,
    run<&Animated::playAttack>,        run<&Animated::playHurt>,
    run<&Animated::playDead>,          run<&Animated::playSkill>,
    run<&Animated::playSkillBQ>,       run<&Animated::playSkillNext>,
    run<&Animated::playResurrection>,  run<&Animated::playSuccess>,
    run<&Animated::playSelectRoleAni>, run<&Animated::playWakeUp>,
    run<&Animated::playSwing>,         run<&Animated::playCG>,
    run<&Animated::playFall>,          run<&Animated::playFallGround>,
    run<&Animated::playBounce>,        run<&Animated::playWingLevelUp>,
    run<&Animated::playFail>,          run<&Animated::playPush>,
    run<&Animated::playSpecialAttack>, run<&Animated::playBackRun>,
    run<&Animated::playPKRoll>,        run<&Animated::PlayPKFinishHurt>,
    run<&Animated::playHurtFlyUp>,     run<&Animated::playHurtFlyFall>,
    run<&Animated::playHurtFlyStand>,  run<&Animated::playPKStart>,
    run<&Animated::playPKWin>,         run<&Animated::playPKDeadGround>,
};

}  // namespace

void PlayerAnimatorControl::play(const PlayerAnimatorEvent& event) {
  // A negative type becomes a huge index here, so the one comparison below guards both ends of the
  // table.
  auto type = std::size_t(event.eventType);
  if (type < std::size(kPlays)) kPlays[type](*this, event);
}

void PlayerAnimatorControl::playWith(std::string_view trigger, std::string_view parameter, int value) {
  SetTrigger(trigger);
  SetInteger(parameter, value);
}

void PlayerAnimatorControl::playAtOnce(std::string_view trigger) {
  StopTransition();
  SetTrigger(trigger);
  showNow();
}

void PlayerAnimatorControl::playInAir(std::string_view trigger) {
  SetTrigger(trigger);
  // It stays false until `playFallGround` sets it.
  SetBool("isFallGround", false);
}

void PlayerAnimatorControl::playAttack(int attackGroupId, int attackId) {
  StopTransition();  // a blow never waits for the end of a step
  SetTrigger("IsAttack");
  SetInteger("attackGroupId", attackGroupId);
  SetInteger("attackId", attackId);
}

void PlayerAnimatorControl::playSkill(int index) {
  SetInteger("skillId", index);
  SetTrigger("IsSkill");
  // The request for a next part goes back to 0, so that one left from the skill before does not
  // carry over into this one.
  playSkillNext(0);
}

void PlayerAnimatorControl::playHurtFlyFall() {
  SetTrigger("HurtFlyFall");
  showNow();
}

void PlayerAnimatorControl::SetAnimAtTime(float normalTime) {
  animator->replay(normalTime);
  showNow();
}

void PlayerAnimatorControl::StopTransition() {
  // Only a blend has a next state. The figure jumps to the state that the blend was leading to,
  // not back to the one it was leaving.
  if (!animator->isInTransition()) return;
  animator->play(animator->next().name);
  showNow();
}
