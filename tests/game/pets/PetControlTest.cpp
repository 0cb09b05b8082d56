#include "game/pets/PetControl.h"

#include "engine/animation/ClipPlayer.h"
#include "game/pets/PetBullet.h"
#include "game/pets/PetModelController.h"
#include "game/run/control/GameControl.h"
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
  static float petZ() { return pet().object().position().z; }
};

TEST_F(PetControlTest, FollowsTheHeroAndStopsBehindHim) {
  EXPECT_TRUE(hero.shipsContrl->isHavePet);
  EXPECT_NEAR(petZ(), -1, 0.01f);
  putHero(8);
  stepFor(1.5f);
  EXPECT_NEAR(petZ(), 7, 0.05f);
  hero.TurnLeft();
  stepFor(1);
  EXPECT_NEAR(petZ(), 9, 0.05f);
}

TEST_F(PetControlTest, ShootsWhoeverComesNear) {
  Enemy& enemy = enemyAt(2.5f);
  int health = enemy.skillCurHP();
  stepFor(3);
  EXPECT_LT(enemy.skillCurHP(), health);
  EXPECT_EQ(lost(), 0);
}

TEST_F(PetControlTest, ComesBackIntoItsField) {
  pet().SetPetLimited(10, 30);
  putHero(12);
  stepFor(2);
  EXPECT_GE(petZ(), 11);
  EXPECT_LE(petZ(), 13);
}

TEST_F(PetControlTest, StandsStillWhileTheGameIsPaused) {
  auto& game = Object::create("Game").add<GameControl>();
  game.setEnabled(false);  // this run has begun already
  ClipState clip = pet().petModelCtrl->object().getBelow<ClipPlayer>()->state("Stand");
  game.Pause();
  float time = clip.time();
  stepFor(0.2f);
  EXPECT_EQ(clip.time(), time);
  game.Resume();
  stepFor(0.2f);
  EXPECT_NE(clip.time(), time);
}

}  // namespace
