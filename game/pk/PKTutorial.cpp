/*
 * Runs the lessons as a routine that waits for the player to roll, strike and guard in turn.
 * `m_type` names the move asked for, and `IsPKTutorialTypeEscept` compares with it to tell which
 * moves are barred. `onFrame` runs beside the routine, counts the time of the guard and points at
 * the button again after a failed try. The duel, both fighters and the panel with its overlay must
 * exist before `InitPKModeTutorial` starts it.
 */
#include "game/pk/PKTutorial.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/pk/Duel.h"
#include "game/pk/HeroFighter.h"
#include "game/pk/PKAIControl.h"
#include "game/run/control/Master.h"
#include "game/tutorial/TutorialManager.h"
#include "ui/hud/speak/UISpeak.h"
#include "ui/pk/fight/PKGameRunPanel.h"
#include "ui/pk/fight/PKGameRunTeachingUI.h"
#include "ui/shell/panels/ScreenHelper.h"

const Class PKTutorial::description =
    Class::of<PKTutorial>("PKTutorial").FIELDS(PKTutorial, pkAttackKeyframe, pkDefendTime);

namespace {

constexpr float kReach = 1.5f;  // so near the opponent comes, that both can strike
constexpr int kToStrike = 1, kToGuard = 2, kEndOfLessons = 3, kToGuardOnTheRight = 4;  // on the overlay

HeroFighter& pupil() {
  return *Duel::instance->player;
}
PKAIControl& partner() {
  return *Duel::instance->enemy;
}

bool isTalking() {
  return UISpeak::instance && UISpeak::instance->object().isActive();
}
bool isPartnerHurt() {
  return partner().curState() == ActionState::PKHurt || partner().curState() == ActionState::PKHurtFly;
}

// Both could strike now.
bool isPartnerNear() {
  return pupil().isFree() && partner().isFree() &&
         std::abs(partner().place() - pupil().place()) <= kReach + 0.1f;
}

}  // namespace

PKGameRunTeachingUI& PKTutorial::overlay() {
  return *PKGameRunPanel::instance->m_teachUI;
}

// A remote control has no buttons to point at.
void PKTutorial::InitPKModeTutorial() {
  if (GameHelper::isGame() && !GameHelper::IsIPTV() && IsPKTutorial == 1)
    m_teaching.start(*this, &PKTutorial::teach);
}

PKTutorialType PKTutorial::pkType() const {
  // While somebody talks no move is asked for, so rolling, striking and guarding all count as
  // barred.
  return isTalking() ? Type::None : m_type;
}

void PKTutorial::HidePKTutorialUI() {
  if (!isOn()) return;
  overlay().HideFinger();
  // Lets `onFrame` point again if he is back on his feet and the lesson is not done.
  m_isHinted = false;
}

Routine PKTutorial::teach() {
  TutorialManager::instance->isTutorial = true;
  PKGameRunPanel::instance->PauseCountDown();
  partner().stopAttack = true;
  // Switched off, he does not come nearer while the roll is learned.
  partner().setEnabled(false);
  m_type = Type::翻滚;
  m_isHinted = true;
  overlay().WelcomeToGame();
  co_await until([] { return pupil().IsRoll(); });
  overlay().HideFinger();  // two presses on an arrow have done it, too
  co_await until([] { return pupil().isFree(); });

  // During lessons he runs until he is within nearDistance, so the smaller value brings him
  // closer. His own one is put back after the last lesson.
  float distance = std::exchange(partner().nearDistance, kReach);
  partner().setEnabled(true);
  m_type = Type::None;
  co_await until(isPartnerNear);
  m_type = Type::攻击;
  m_isHinted = true;
  overlay().ShowTeaching(kToStrike);
  co_await until(isPartnerHurt);
  m_type = Type::None;
  overlay().HideFinger();
  co_await until(isPartnerNear);

  // Set from here, as stopAttack keeps him from choosing an attack himself.
  partner().SetState(ActionState::Attack);
  co_await until([this] {
    // Leaving the attack ends the wait too; otherwise a blow broken off before its share is
    // reached would hold up the lessons for good.
    return partner().curState() != ActionState::Attack ||
           (partner().model->aniControl->IsName("Attack1") &&
            partner().model->aniControl->GetCurrentStateNormalTime() >= pkAttackKeyframe);
  });
  holdBlow(true);
  m_type = Type::防御;
  m_isHinted = true;
  overlay().ShowTeaching(pupil().isLeft() ? kToGuardOnTheRight : kToGuard);
  co_await until([] { return pupil().isGuarding(); });
  holdBlow(false);
  // Both must hold: the guard time has run down, which `onFrame` counts only while he guards, and
  // the opponent's attack is over.
  co_await until([this] { return pkDefendTime <= 0 && partner().curState() != ActionState::Attack; });

  m_type = Type::None;
  partner().nearDistance = distance;
  // From here on the lessons count as learned, even if the last words are not heard to the end.
  IsPKTutorial = 0;
  overlay().ShowTeaching(kEndOfLessons, {*this, [this] { m_hasHeardEnd = true; }});
  co_await until([this] { return m_hasHeardEnd; });
  partner().stopAttack = false;
  TutorialManager::instance->isTutorial = false;
  PKGameRunPanel::instance->ContinueCountDown();
}

void PKTutorial::holdBlow(bool isHeld) const {
  // The two go together: disabling him stops his steering, and freezing the animator stops the
  // clip in the middle of the blow.
  partner().setEnabled(!isHeld);
  isHeld ? partner().model->aniControl->FreezePauseAnimator()
         : partner().model->aniControl->FreezeResumeAnimator();
}

void PKTutorial::onFrame() {
  if (!isOn() || !Master::IsGameRun() || isTalking()) return;
  // One press keeps his guard up until he has seen what it does.
  if (pupil().isGuarding() && m_type == Type::防御) {
    pkDefendTime -= Clock::delta();
    PlayerControl::instance->holdKeyType = pupil().isLeft() ? HoldDirKey::Right : HoldDirKey::Left;
  }
  // It did not work: he stands there again.
  if (m_type != Type::None && !m_isHinted && pupil().curState() == ActionState::Stand) {
    // Set at once, so that the overlay is asked one time and not in each frame in which he stands.
    m_isHinted = true;
    overlay().pointAgain();
  }
}
