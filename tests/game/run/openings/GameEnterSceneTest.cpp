/*
 * Plays the opening with a camera of the obstacles standing on the road. That camera may not take
 * over during the opening, but it has to work in the run that follows.
 */
#include "game/run/openings/GameEnterScene.h"

#include "engine/scene/Template.h"
#include "game/obstacles/ObstacleCamera.h"
#include "tests/game/hero/HeroTest.h"

namespace {

using GameEnterSceneTest = HeroTest;

TEST_F(GameEnterSceneTest, TheHeroRunsAlongTheRoadAndBeginsWhereHeCameIn) {
  auto& onTheWay = Object::create("障碍物摄像机").add<ObstacleCamera>();
  ObstacleCameraData flight{
      .nodesLocalPosition = {{9, 3, 0}}, .time = {1, 1}, .delay = {0, 0}, .size = {4, 4, 1}};
  // The camera waits at 9, where the hero is placed at the end.
  flight.localPosition.z = 9;
  flight.localScale = Vec3(1);
  onTheWay.Deserialize(flight);
  Master::GameState(GameState::Start);
  cameras.setEnabled(false);
  Ref<GameEnterScene> opening = Resources::load<Template>("Open_scene/goscene")->copy().get<GameEnterScene>();
  opening->OnStart();
  float farthest = 0;
  stepUntil([&] {
    farthest = std::max(farthest, z());
    return Master::IsGameRun();
  });
  EXPECT_NEAR(farthest, opening->runDistance, 0.2f);
  EXPECT_EQ(z(), 0);
  EXPECT_TRUE(cameras.isEnabled());
  step(2);
  EXPECT_FALSE(opening);
  // The opening must not leave the view to the obstacle's camera.
  EXPECT_FALSE(cameras.m_isObstacleCamera);

  // Now that the run has begun, reaching the same place starts the flight. The opening has not
  // used it up.
  hero.trans->setPosition({0, 0, 9});
  step(2);
  EXPECT_TRUE(cameras.m_isObstacleCamera);
}

}  // namespace
