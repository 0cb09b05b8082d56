/*
 * Checks how the hero's pet follows, shoots, poses and keeps within its field, inside a simulated
 * fight. The fixture makes a pet, gives it a wide field and lets two frames pass; a test then
 * moves the hero, places an enemy or narrows the field, lets time run and reads the pet's z or its
 * animation. The helpers look the pet up anew at every call, so they still reach the right one
 * after a test has made another.
 */
#include "game/pets/PetControl.h"

#include "game/pets/PetAction.h"
#include "game/pets/PetAnimatorControl.h"
#include "game/pets/PetModelController.h"
#include "game/run/control/GameControl.h"
#include "game/run/control/LevelModelManager.h"
#include "game/tutorial/TutorialManager.h"
#include "tests/game/enemies/FightTest.h"

namespace {

struct PetControlTest : FightTest {
  PetControlTest() {
    hero.shipsContrl->petId = 0;
    hero.shipsContrl->createPet();
    pet().SetPetLimited(-50, 50);
    step(2);
  }
  static PetControl& pet() { return *PetControl::instance; }
  static PetModelController& model() { return *pet().petModelCtrl; }
  static float petZ() { return pet().object().position().z; }
  static float gap() { return pet().runTargetOffset; }
};

// Behind means against the way he looks: at 8 the pet stands at 8 - gap, and after he turns left
// it must pass him to 8 + gap.
TEST_F(PetControlTest, FollowsTheHeroAndStopsBehindHim) {
  EXPECT_TRUE(hero.shipsContrl->isHavePet);
  EXPECT_NEAR(petZ(), -gap(), 0.01f);
  putHero(8);
  stepFor(1.5f);
  EXPECT_NEAR(petZ(), 8 - gap(), 0.05f);
  hero.TurnLeft();
  stepFor(1);
  EXPECT_NEAR(petZ(), 8 + gap(), 0.05f);
}

TEST_F(PetControlTest, ShootsWhoeverComesNear) {
  Enemy& enemy = enemyAt(2.5f);
  int health = enemy.skillCurHP();
  stepFor(3);
  EXPECT_LT(enemy.skillCurHP(), health);
  EXPECT_EQ(lost(), 0);
}

TEST_F(PetControlTest, RunsWithTheHeroAtItsPlace) {
  walk(HoldDirKey::Right, 1);
  EXPECT_NEAR(petZ(), z() - gap(), 0.05f);
  EXPECT_TRUE(model().aniControl->IsName("Run"));
  stepFor(0.5f);
  EXPECT_TRUE(model().aniControl->IsName("Stand"));
}

// The usual place at -gap lies beyond the left end here, so the pet halts sideOffset inside that
// end and must stop running there.
TEST_F(PetControlTest, StandsAtTheEndOfTheFieldWhenItsPlaceIsBeyond) {
  pet().SetPetLimited(-0.5f, 20);
  stepFor(1);
  EXPECT_NEAR(petZ(), -0.5f + pet().sideOffset, 0.01f);
  EXPECT_TRUE(model().aniControl->IsName("Stand"));
}

TEST_F(PetControlTest, DoesNotShootInALesson) {
  TutorialManager::instance->isTutorial = true;
  // This is nearer than the 2.5 at which the pet does shoot, so distance cannot be what spares the
  // enemy.
  Enemy& enemy = enemyAt(1.5f);
  int health = enemy.skillCurHP();
  stepFor(3);
  EXPECT_EQ(enemy.skillCurHP(), health);
}

TEST_F(PetControlTest, KeepsItsPlaceWhileItUsesItsSkill) {
  // The jump to 10 gives the pet a way to go. Without it, standing still during the skill would
  // prove nothing.
  hero.object().setPosition({0, 0, 10});
  step(2);
  pet().petAction->SetState(PetAction::State_Skill);
  float place = petZ();
  stepFor(0.5f);
  EXPECT_TRUE(model().aniControl->IsName("Skill"));
  EXPECT_NEAR(petZ(), place, 0.01f);
  pet().petAction->SetState(PetAction::State_Stand);
  stepFor(1);
  EXPECT_NEAR(petZ(), 10 - gap(), 0.01f);
}

TEST_F(PetControlTest, WaitsWhereItIsOfferedUntilThatIsOver) {
  auto& level = managers.add<LevelModelManager>();
  // Place and flag are set before the pet is made, because its position is checked without a frame
  // in between.
  level.petPos = {0.5f, 0.5f, 12};
  level.isStartPetPush = true;
  hero.shipsContrl->createPet();
  pet().SetPetLimited(-50, 50);
  EXPECT_EQ(petZ(), 12) << "it is never seen anywhere else";
  // Clearing the flag does not release the pet; it is still at 12 a second later and goes to the
  // hero after ClosePush.
  level.isStartPetPush = false;
  stepFor(1);
  EXPECT_EQ(petZ(), 12);
  pet().ClosePush();
  stepFor(2);
  EXPECT_NEAR(petZ(), -gap(), 0.01f);
}

TEST_F(PetControlTest, WearsTheDressOfItsLevel) {
  auto dressed = [](const char* tag) { return model().object().findTagged(tag)->isActiveSelf(); };
  model().ChangeSkin(0);
  EXPECT_FALSE(dressed("Weapon1") || dressed("Weapon2"));
  model().ChangeSkinMax();
  EXPECT_TRUE(dressed("Weapon1") && !dressed("Weapon2"));

  model().playSelectAni(1);
  stepFor(0.5f);
  EXPECT_TRUE(dressed("Weapon2") && model().selectTransform->isActive()) << "it shows its best one";
  stepFor(2);
  EXPECT_TRUE(dressed("Weapon1") && !dressed("Weapon2"));
}

TEST_F(PetControlTest, ComesBackIntoItsField) {
  // The pet stands near -gap, outside the new field, and has to walk in from the left.
  pet().SetPetLimited(10, 30);
  putHero(12);
  stepFor(2);
  EXPECT_GE(petZ(), 10 + pet().sideOffset);
  EXPECT_LE(petZ(), 12);
}

TEST_F(PetControlTest, StandsStillWhileTheGameIsPaused) {
  auto& game = Object::create("Game").add<GameControl>();
  game.setEnabled(false);  // this run has begun already
  const PetAnimatorControl& pose = *pet().petModelCtrl->aniControl;
  game.Pause();
  float time = pose.GetCurrentStateTime();
  stepFor(0.2f);
  EXPECT_EQ(pose.GetCurrentStateTime(), time);
  game.Resume();
  stepFor(0.2f);
  EXPECT_NE(pose.GetCurrentStateTime(), time);
}

}  // namespace
