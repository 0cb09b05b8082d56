#include "game/hero/model/PlayerAnimatorControl.h"

#include "engine/animation/Animator.h"
#include "game/hero/model/PlayerAnimatorEvent.h"

const Class PlayerAnimatorControl::description =
    Class::of<PlayerAnimatorControl, AnimatorControl>("PlayerAnimatorControl");
const Class WingAnimatorControl::description =
    Class::of<WingAnimatorControl, PlayerAnimatorControl>("WingAnimatorControl");

namespace {

using Control = PlayerAnimatorControl;
using Cue = PlayerAnimatorEvent;
using Play = void (*)(Control&, const Cue&);

template <void (Control::*operation)()>
void run(Control& control, const Cue&) {
  (control.*operation)();
}
template <void (Control::*operation)(int)>
void run(Control& control, const Cue& event) {
  (control.*operation)(event.param1);
}
template <void (Control::*operation)(int, int)>
void run(Control& control, const Cue& event) {
  (control.*operation)(event.param1, event.param2);
}

// In the order of `PlayerAnimatorEventType`.
constexpr Play kPlays[] = {
    run<&Control::playStand>,         run<&Control::playRun>,
    run<&Control::playAttack>,        run<&Control::playHurt>,
    run<&Control::playDead>,          run<&Control::playSkill>,
    run<&Control::playSkillBQ>,       run<&Control::playSkillNext>,
    run<&Control::playResurrection>,  run<&Control::playSuccess>,
    run<&Control::playSelectRoleAni>, run<&Control::playWakeUp>,
    run<&Control::playSwing>,         run<&Control::playCG>,
    run<&Control::playFall>,          run<&Control::playFallGround>,
    run<&Control::playBounce>,        run<&Control::playWingLevelUp>,
    run<&Control::playFail>,          run<&Control::playPush>,
    run<&Control::playSpecialAttack>, run<&Control::playBackRun>,
    run<&Control::playPKRoll>,        run<&Control::PlayPKFinishHurt>,
    run<&Control::playHurtFlyUp>,     run<&Control::playHurtFlyFall>,
    run<&Control::playHurtFlyStand>,  run<&Control::playPKStart>,
    run<&Control::playPKWin>,         run<&Control::playPKDeadGround>,
};

}  // namespace

void PlayerAnimatorControl::play(const PlayerAnimatorEvent& event) {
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
  if (!animator->isInTransition()) return;
  animator->play(animator->next().name);
  showNow();
}
