/*
 * Plays the opening in which the hero runs ahead, and checks that the run then begins at 0.
 */
#include "game/run/control/GameEnterScene.h"

#include "engine/scene/Template.h"
#include "tests/game/hero/HeroTest.h"

namespace {

using GameEnterSceneTest = HeroTest;

TEST_F(GameEnterSceneTest, TheHeroRunsAlongTheRoadAndBeginsWhereHeCameIn) {
  Master::GameState(GameState::Start);
  cameras.setEnabled(false);
  Ref<GameEnterScene> opening = Resources::load<Template>("Open_scene/goscene")->copy().get<GameEnterScene>();
  opening->OnStart();
  float farthest = 0;
  // The farthest place is noted in each frame, because he is back at 0 when the run begins.
  stepUntil([&] {
    farthest = std::max(farthest, z());
    return Master::IsGameRun();
  });
  EXPECT_NEAR(farthest, opening->runDistance, 0.2f);
  EXPECT_EQ(z(), 0);
  EXPECT_TRUE(cameras.isEnabled());
  step(2);
  EXPECT_FALSE(opening);
}

}  // namespace
