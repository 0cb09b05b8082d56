/*
 * Drives the animator of the hero through triggers, speeds and events, and checks that pauses keep
 * their own reasons apart from the speed that was set, and that an event moves only the model it
 * was sent to.
 */
#include "game/hero/model/AnimatorControl.h"

#include "core/events/GameEventDispatcher.h"
#include "engine/animation/Animator.h"
#include "game/hero/model/PlayerAnimatorEvent.h"
#include "tests/game/hero/HeroTest.h"

namespace {

class AnimatorControlTest : public HeroTest {
 protected:
  float speed() const { return body->animator->speed(); }
};

TEST_F(AnimatorControlTest, TheLastOfTwoTriggersCounts) {
  body->SetTrigger("IsDead");
  body->SetTrigger("IsHurt");
  step(10);
  EXPECT_TRUE(body->IsName("Hurt1"));
}

TEST_F(AnimatorControlTest, ItStandsStillUntilTheLastReasonIsGone) {
  body->SetSpeed(1.5f);
  body->FreezePauseAnimator();
  body->GamePauseAnimator();
  body->GamePauseAnimator();
  body->FreezeResumeAnimator();  // the one that came first ends first
  EXPECT_EQ(speed(), 0);
  body->SetSpeed(2);
  // The new speed is only remembered while a pause lasts; one GameResumeAnimator() ends both game
  // pauses and brings it out.
  EXPECT_EQ(speed(), 0);
  body->GameResumeAnimator();
  EXPECT_EQ(speed(), 2);
}

TEST_F(AnimatorControlTest, AModelPlaysOnlyWhatIsMeantForIt) {
  auto& other = Object::create("Other").add<PlayerModelController>();
  GameEventDispatcher::dispatcherEvent(other, PlayerAnimatorEvent(PlayerAnimatorEventType::Dead));
  step(2);
  EXPECT_FALSE(shows("Dead"));
  GameEventDispatcher::dispatcherEvent(
      *hero.characterModelCtrl, PlayerAnimatorEvent(PlayerAnimatorEventType::Dead));
  step(2);
  EXPECT_TRUE(shows("Dead"));
  // The wings are animated separately and have to follow the body.
  EXPECT_TRUE(hero.characterModelCtrl->wingControl->IsName("Dead"));
}

}  // namespace
