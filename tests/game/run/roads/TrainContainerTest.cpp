/*
 * Checks the train that takes over a scheme's obstacles, enemies and trigger for a ride. The
 * scheme is built once, and the train makes its copy from it for each ride. Walking into the
 * trigger opens the train mode and sets the limits of the road, and closing the mode and recycling
 * the train gives the pieces back. The file also covers how the train gains speed and at which
 * distance a camera shot starts.
 */
#include "game/run/roads/TrainContainer.h"

#include "engine/physics/Collider.h"
#include "engine/scene/Project.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/run/roads/GroundManager.h"
#include "game/run/roads/RoadIndependentCamera.h"
#include "game/run/roads/TrainModeTrigger.h"
#include "game/run/schemes/ObstacleGroup.h"
#include "leveldata/records/ObstacleGroupData.h"
#include "tests/game/run/schemes/RoadTest.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct TrainContainerTest : RoadTest {
  // The scheme stands at z = 10, and all places in the data are relative to it. That puts the
  // crate at 10, the trigger at 40 and the enemy field at 42, reaching from 37 to 47. The scheme
  // and the train are members with initialisers, so both exist before this body runs.
  TrainContainerTest() {
    train.accelerate = train.maxSpeed = 0;  // the roads stay where they are
    hero->setTag("Player");
    hero->setLayer(Project::layer("Player"));
    hero->add<BoxCollider>();
    ObstacleGroupData data;
    ObstacleComponentFieldInfoData crate{};
    crate.obstacleID = 1;
    crate.localScale = Vec3(1);
    data.obstacleInfoList = {crate};
    EnemyFieldData field{.startPos = {0, 0, -5}, .endPos = {0, 0, 5}};
    field.localPosition.z = 32;
    field.localScale = Vec3(1);
    field.enemyWaves = {{.enemys = {{.enemyID = 1, .activeType = ActivityType::场触发}}}};
    field.enemyWaves[0].localScale = Vec3(1);
    data.enemyFields = {field};
    TrainModeTriggerData trigger{.colliderSize = Vec3(2), .startPos = {0, 0, -4}, .endPos = {0, 0, 20}};
    trigger.localPosition.z = 30;
    trigger.localScale = Vec3(1);
    data.trainModeTrigger = {trigger};
    scheme.object().setPosition({0, 0, 10});
    scheme.CreateObstacleGroup(data, true);
  }

  ObstacleGroup& scheme = Object::createInactive("障碍方案2", road).add<ObstacleGroup>();
  TrainContainer& train = Object::create("TrainContainer").add<TrainContainer>();
};

TEST_F(TrainContainerTest, EachRideGivesBackWhatItTook) {
  Ref<Object> crate;
  for (int ride = 1; ride <= 2; ++ride) {
    SCOPED_TRACE(ride);
    train.DeserializeObstacleGroupData(scheme);
    ASSERT_TRUE(train.obstacleObjs.at(0));
    EXPECT_EQ(train.obstacleObjs[0]->position().z, 10);
    // The second ride must get the very crate that the first one gave back, not a new one.
    EXPECT_TRUE(!crate || crate == train.obstacleObjs[0]);
    crate = train.obstacleObjs[0];

    walkTo(20);
    EXPECT_FALSE(GroundManager::instance->openTrainMode);
    walkTo(40);
    EXPECT_TRUE(GroundManager::instance->openTrainMode);
    // The limits are relative to the trigger at 40: 40 - 4 = 36 and 40 + 20 = 60.
    EXPECT_EQ(GroundManager::instance->StartPoint().z, 36);
    EXPECT_EQ(GroundManager::instance->EndPoint().z, 60);
    stepUntil([&] { return !present().empty(); });
    EXPECT_THAT(present(), ElementsAre(1));
    beatAll();

    GroundManager::instance->CloseTrainMode();
    train.Recycle();
    // Back out of the trigger, so that the next ride begins with the hero entering it again.
    walkTo(0);
    EXPECT_EQ(train.object().childCount(), 0);
    EXPECT_FALSE(train.HasEnemyFields());
    EXPECT_FALSE(crate->isActive());
  }
}

TEST_F(TrainContainerTest, GathersSpeedWhileTheRunGoesOn) {
  train.maxSpeed = 10;
  train.accelerate = 2;
  train.OnStart({}, {0, 0, 100});
  EXPECT_EQ(train.GetCurSpeed(), 0);
  stepFor(4);
  // 2 per second for 4 seconds gives 8. The pause adds nothing, and 2 seconds more would give 12,
  // but the speed stops at 10.
  EXPECT_NEAR(train.GetCurSpeed(), 8, 0.1f);
  Master::GameState(GameState::Pause);
  stepFor(1);
  EXPECT_NEAR(train.GetCurSpeed(), 8, 0.1f);
  Master::GameState(GameState::Running);
  stepFor(2);
  EXPECT_EQ(train.GetCurSpeed(), 10);

  train.accelerate = 0;
  train.OnStart({}, {0, 0, 100});
  // With no acceleration the ride starts at full speed instead of never moving.
  EXPECT_EQ(train.GetCurSpeed(), 10);
  GroundManager::instance->CloseTrainMode();
  EXPECT_EQ(train.GetCurSpeed(), 0);
}

TEST_F(TrainContainerTest, ACameraStartsOnceWhereTheHeroComesNear) {
  // The shot is due at 100 - 10 = 90. A hero slightly past it is set back to 90, while one at 95
  // or 130 stays where he is, though the shot still starts.
  struct {
    float from, to;
    bool starts;
  } cases[] = {
      {89, 89, false},
      {90.3f, 90, true},  // he has run a little too far
      {95, 95, true},
      {130, 130, true},
  };
  for (auto [from, to, starts] : cases) {
    SCOPED_TRACE(from);
    auto& camera = Object::create("独立剧情相机").add<RoadIndependentCamera>();
    camera.Deserialize({.localPosition = {0, 0, 100}, .triggerDis = 10});
    walkTo(from);
    EXPECT_EQ(camera.isTriggered, starts);
    EXPECT_FLOAT_EQ(hero->position().z, to);
    // Removed so that the next position meets just its own camera.
    camera.object().destroy();
  }
}

}  // namespace
