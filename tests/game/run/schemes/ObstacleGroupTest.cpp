/*
 * Checks the schemes of a road, which are the sets of obstacles, enemy fields and camera zones
 * that a run can choose from. Obstacles come from a pool when the hero is near or when their field
 * begins, and go back with the road. Fields are fought one after another, and the last one on the
 * last road finishes the level. The second fixture covers the component that switches a road
 * between its obstacle and decoration schemes.
 */
#include "engine/animation/ClipPlayer.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Project.h"
#include "engine/scene/Scene.h"
#include "game/enemies/fields/EnemyField.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/run/control/GameLevelReward.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/roads/GroundManager.h"
#include "game/run/schemes/ObstacleGroup.h"
#include "game/run/schemes/Obstacles.h"
#include "leveldata/records/ObstacleGroupData.h"
#include "tests/game/run/schemes/RoadTest.h"

namespace {

using testing::ElementsAre;

class ObstacleGroupTest : public RoadTest {
 protected:
  static ObstacleComponentFieldInfoData crateAt(float z) {
    ObstacleComponentFieldInfoData crate;
    crate.obstacleID = 1;
    crate.localPosition.z = z;
    crate.localScale = Vec3(1);
    return crate;
  }
  // An obstacle that has not appeared yet is an empty reference and shows as -1, so the list keeps
  // the order and length of the data.
  static std::vector<float> places(const ObstacleGroup& scheme) {
    std::vector<float> all;
    for (const Ref<Object>& crate : scheme.obstacleObjs) all.push_back(crate ? crate->position().z : -1);
    return all;
  }
  static EnemyFieldData fieldAt(float z) {
    EnemyFieldData field{.startPos = {0, 0, -5}, .endPos = {0, 0, 5}};
    field.localPosition.z = z;
    field.localScale = Vec3(1);
    field.enemyWaves = {{.enemys = {{.enemyID = 1, .activeType = ActivityType::场触发}}}};
    field.enemyWaves[0].localScale = Vec3(1);
    field.enemyWaves[0].localPosition.z = 2;
    return field;
  }
};

TEST_F(ObstacleGroupTest, ObstaclesAppearWhenTheHeroIsNearAndLeaveWithTheRoad) {
  ObstacleGroup& scheme = enter({.obstacleInfoList = {crateAt(10), crateAt(180), crateAt(190)}});
  EXPECT_THAT(places(scheme), ElementsAre(10, -1, -1));
  // The tiny step brings the obstacle at 180 within reach, now 179.9 away, while the one at 190
  // stays out.
  walkTo(0.1f);
  EXPECT_THAT(places(scheme), ElementsAre(10, 180, -1));

  // One has gone back to the pool by itself, and stands on another road by now.
  Ref<Object> crate = scheme.obstacleObjs[0];
  SpawnManager::instance->PutbackSpawnObject(crate);
  Ref<Object> elsewhere = SpawnManager::instance->GetSpawnObject(1);
  // The pool hands out the same object again, so the scheme still refers to a crate that now
  // belongs elsewhere. Putting back its obstacles must leave that one alone.
  ASSERT_EQ(elsewhere, crate);
  elsewhere->setActive(true);
  Ref<Object> other = scheme.obstacleObjs[1];
  scheme.PutbackObstacles();
  EXPECT_TRUE(elsewhere->isActive());
  EXPECT_FALSE(other->isActive());

  scheme.ShowObstacles();
  step();
  EXPECT_THAT(places(scheme), ElementsAre(10, 180, -1));
}

TEST_F(ObstacleGroupTest, SomeObstaclesAppearByChance) {
  auto countOf = [&](float rate) {
    ObstacleGroupData data;
    // With 200 crates a rate of one half gives about 100 with a standard deviation of about 7, so
    // a margin of 30 hardly ever fails by chance.
    data.obstacleInfoList.assign(200, crateAt(10));
    for (auto& crate : data.obstacleInfoList) crate.random = true, crate.randomRate = rate;
    auto shown = places(enter(data));
    return std::ranges::count(shown, 10);
  };
  EXPECT_EQ(countOf(1), 200);
  EXPECT_LT(countOf(0), 10);
  EXPECT_NEAR(countOf(0.5f), 100, 30);
}

TEST_F(ObstacleGroupTest, FieldsAreFoughtInTheOrderOfTheRoad) {
  ObstacleComponentFieldInfoData crate = crateAt(1);
  // Fields are numbered from 1 in the order of the road, not of the data. The data names 80 before
  // 50, yet field 2 is the one at 80.
  crate.fieldID = 2;
  ObstacleGroup& scheme = enter({.obstacleInfoList = {crate}, .enemyFields = {fieldAt(80), fieldAt(50)}});
  EnemyField &first = *scheme.enemyFields[0], &second = *scheme.enemyFields[1];
  EXPECT_EQ(first.object().position().z, 50);
  EXPECT_FALSE(second.object().isActive());
  // An obstacle with a field waits for it, however near the hero is.
  EXPECT_THAT(places(scheme), ElementsAre(-1));

  walkTo(50);
  beatAll();
  beatAll();
  EXPECT_FALSE(first.object().isActive());
  EXPECT_FALSE(SpawnManager::instance->leftFieldWall->isActive());
  EXPECT_TRUE(second.object().isActive());
  // The second field is switched on and current, but its fight has not begun, so the hero can walk
  // freely up to it.
  EXPECT_FALSE(GroundManager::instance->hasFieldActive);
  EXPECT_EQ(&*GroundManager::instance->curEnemyField, &second);
  EXPECT_EQ(EnemyManager::instance->RightLimited, 120);  // the whole road is open again
  // Field at 80, wave at 2 within it and crate at 1 within that: 83. Its parent is the scheme all
  // the same, not the wave.
  EXPECT_THAT(places(scheme), ElementsAre(83));          // its place is relative to its wave
  EXPECT_EQ(scheme.obstacleObjs[0]->parent(), &scheme.object());

  walkTo(80);
  // Both boxes are set up before the last fight, because winning it finishes the level.
  for (Ref<Object>* box :
       {&SpawnManager::instance->goldRewardBox, &SpawnManager::instance->cuprumRewardBox}) {
    *box = Object::createInactive("box");
    (*box)->add<ClipPlayer>();
    (*box)->add<GameLevelReward>();
  }
  EXPECT_FALSE(LevelModelManager::instance->isLevelFinish);
  beatAll();
  beatAll();
  EXPECT_TRUE(LevelModelManager::instance->isLevelFinish);  // no other road follows
}

TEST_F(ObstacleGroupTest, CameraZonesMayCountForAllSchemes) {
  CameraParameterRecorderData own{.name = "own"};
  CameraParameterRecorderData common{.name = "common", .type = CameraRecorderType::适用于所有障碍方案};
  ObstacleGroup& scheme = enter({.cameraParameterRecord = {own, common}});
  // A zone of its own scheme hangs below that scheme, whereas one for all schemes is found from
  // the road.
  EXPECT_TRUE(scheme.object().find("own"));
  EXPECT_TRUE(road.find("common"));
}

TEST_F(ObstacleGroupTest, EffectsLeaveWithTheRoad) {
  content.write("Dust.xml", "<object name='Dust'/>");
  content.write("Clips/Drum.xml", "<clips><clip name='Beat' length='1'/></clips>");
  content.write(
      "Obstacle/Drum.xml",
      "<object name='Drum'><ObstacleComponent/><ClipPlayer clips='Clips/Drum' clip='Beat' autoplay='true'/>"
      "<OnAnimationEnd animClip='Beat' particle='Dust' particleTr='/' createTime='0.5'/></object>");
  content.write("Obstacle/Stone.xml",
                "<object name='Stone' layer='Obstacle'><ObstacleComponent/><SphereCollider/>"
                "<OnHitGround particle='Dust'/></object>");
  // Obstacle numbers count from 1 in this list, so the drum is 1, which crateAt already sets, and
  // the stone is 2.
  SpawnManager::instance->prefabNames = {"Drum", "Stone"};
  ObstacleComponentFieldInfoData drum = crateAt(3), stone = crateAt(5);
  stone.obstacleID = 2;
  stone.localPosition.y = 4;
  ObstacleGroup& scheme = enter({.obstacleInfoList = {drum, stone}});
  auto dust = [&] {
    std::vector<Vec3> places;
    for (const Ref<Object>& child : scheme.object().children())
      if (child->name().starts_with("Dust")) places.push_back(child->position());
    return places;
  };
  stepFor(0.4f);
  EXPECT_THAT(dust(), ElementsAre());
  // The dust is due at 0.5 in a clip of length 1: none after 0.4 s, one after 0.6 s, at the place
  // of the drum.
  stepFor(0.2f);
  EXPECT_THAT(dust(), ElementsAre(Vec3(0, 0, 3)));

  Object& ground = Object::create("ground");
  ground.setLayer(Project::layer("Ground"));
  ground.setPosition({0, -1, 5});
  auto& floor = ground.add<BoxCollider>();
  // The box is 2 high around y = -1, so its top lies at 0. The stone's dust is expected there and
  // not at the height of the stone.
  floor.setSize({9, 2, 9});
  floor.setTrigger(true);
  scheme.obstacleObjs[1]->setPosition({0, 0.4f, 5});
  step();
  EXPECT_THAT(dust(), ElementsAre(Vec3(0, 0, 3), Vec3(0, 0, 5)));

  scheme.PutbackObstacles();
  // Effects are children of the scheme, and they must go with its obstacles or they would show up
  // when the road is used again.
  EXPECT_THAT(dust(), ElementsAre());
}

class ObstaclesTest : public RoadTest {
 protected:
  ObstaclesTest() {
    for (int i = 1; i <= 2; ++i) {
      schemes.obstacle.push_back(Object::createInactive(fmt::format("障碍方案{}", i), road));
      schemes.obstacle.back()->add<ObstacleGroup>().CreateObstacleGroup(
          {.pickupGroups = {{.name = "coins", .position = {{0, 0, 0}}}}}, true);
      schemes.build.push_back(Object::createInactive(fmt::format("装饰方案{}", i), road));
    }
  }
  // Asks for the scheme's own switch, so the answer does not depend on whether the road above it
  // is active.
  std::string shown() const {
    std::string names;
    for (const auto* list : {&schemes.obstacle, &schemes.build})
      for (const Ref<Object>& scheme : *list)
        if (scheme->isActiveSelf()) names += scheme->name() + " ";
    return names;
  }

  Obstacles& schemes = road.add<Obstacles>();
};

TEST_F(ObstaclesTest, ShowsWhatTheRunHasChosen) {
  schemes.SetObstacleID(2, 1);
  // The choice is only noted here and takes effect in the next frame.
  EXPECT_EQ(shown(), "");
  step();
  EXPECT_EQ(shown(), "障碍方案2 装饰方案1 ");
  EXPECT_EQ(schemes.GetObstacleName(), "Road_1_1障碍方案2");
  step(2);
  Ref<Object> coin = Scene::find("Coin");
  EXPECT_TRUE(coin);

  schemes.OnDisableObstacle();
  EXPECT_FALSE(coin->isActive());
  EXPECT_FALSE(road.isActive());
  // A second call finds nothing left to put back and must do no harm.
  schemes.OnDisableObstacle();  // it is put away already

  road.setActive(true);
  // 0 means no obstacles at all. That is a valid choice, so nothing is logged, unlike for the
  // numbers 9 and 8 below, which do not exist.
  schemes.SetObstacleID(0, 1);
  step(2);
  EXPECT_EQ(shown(), "装饰方案1 ");
  EXPECT_EQ(schemes.GetObstacleName(), "Road_1_1");
  EXPECT_THAT(logged(), ElementsAre());

  schemes.SetObstacleID(9, 8);
  EXPECT_THAT(
      logged(), ElementsAre("Road_1_1 has no obstacle scheme 9", "Road_1_1 has no decoration scheme 8"));
}

}  // namespace
