/*
 * Plays an opening to its end and checks that there is no jump afterwards.
 */
#include "game/run/openings/GameOpenning.h"

#include "engine/scene/Template.h"
#include "tests/game/hero/HeroTest.h"

namespace {

using GameOpenningTest = HeroTest;

TEST_F(GameOpenningTest, TheRunBeginsWithThePictureThatTheOpeningLeaves) {
  hero.SetPlayerLimited(0, 50);
  Master::GameState(GameState::Start);
  Ref<GameOpenning> opening = Resources::load<Template>("Open_scene/open")->copy().get<GameOpenning>();
  opening->OnStart();
  stepUntil([] { return Master::IsGameRun(); });
  // Noted in the first frame of the run. Three frames later the hero has to be at exactly this
  // place, and the camera within 0.01 of it.
  float place = z(), view = cameras.object().position().z;
  step(3);
  EXPECT_EQ(z(), place);
  EXPECT_NEAR(cameras.object().position().z, view, 0.01f);
}

}  // namespace
