// Containers: what starts them, and what they carry.
#include "game/obstacles/ObstacleContainer.h"

#include "engine/physics/Collider.h"
#include "engine/scene/Project.h"
#include "engine/scene/Scene.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/obstacles/movers/ActiveTrigger.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/schemes/ObstacleGroup.h"
#include "leveldata/records/ObstacleGroupData.h"
#include "tests/game/run/schemes/RoadTest.h"

namespace {

// Each test alters info and data first and then calls enter(data), which builds the road from
// them; later changes to the records are not what these tests rely on. The base layout is one
// container at z 20 with one crate in it.
struct ObstacleContainerTest : RoadTest {
  ObstacleGroupData data;
  // The reference is initialised from data, so data has to stay declared above it.
  ObstacleContainerFieldInfoData& info = data.obstacleContainerList.emplace_back();

  ObstacleContainerTest() {
    info.containerId = 1;
    info.localPosition = {0, 0, 20};
    info.localScale = Vec3(1);
    info.moveSpeed = 2;
    // The way is 8 units upward at speed 2, so a full ride takes 4 seconds.
    info.PointB = {0, 8, 0};
    info.activeDistance = 10;
    info.size = Vec3(4);
    auto& crate = data.obstacleInfoList.emplace_back();
    // The crate's containerId matches the container's 1, so its place counts from the container:
    // (1, 0, 0) there is (1, 0, 20) on the road.
    crate.obstacleID = crate.containerId = 1;
    crate.localPosition = {1, 0, 0};
    crate.localScale = Vec3(1);
  }
  // The hero gets a body, so that he touches things.
  void embody() {
    hero->setTag("Player");
    hero->setLayer(Project::layer("Player"));
    hero->add<SphereCollider>().setTrigger(true);
  }
};

TEST_F(ObstacleContainerTest, CarriesItsObstaclesWhenTheHeroComes) {
  ObstacleGroup& scheme = enter(data);
  auto crate = [&] { return scheme.obstacleObjs[0]->position(); };
  stepFor(1);
  EXPECT_EQ(crate(), Vec3(1, 0, 20));
  // From z 10 to z 20 is exactly the activeDistance of 10, and the container still rests.
  walkTo(10);
  stepFor(1);
  EXPECT_EQ(crate(), Vec3(1, 0, 20));  // he must be nearer than this
  // Now 9.9 units remain, less than 10, so it starts; one second at speed 2 lifts the crate to
  // about 2.
  walkTo(10.1f);
  stepFor(1);
  EXPECT_NEAR(crate().y, 2, 0.1f);
  Master::GameState(GameState::Pause);
  stepFor(1);
  EXPECT_NEAR(crate().y, 2, 0.1f);
  Master::GameState(GameState::Running);
  // Four more seconds would give 2 + 8 = 10, but the container stops at PointB, at 8.
  stepFor(4);
  EXPECT_NEAR(crate().y, 8, 1e-3f);

  scheme.PutbackObstacles();
  // The hero goes back before the obstacles are shown again. From z 10.1 he would start the
  // container at once, and the reset place could not be seen.
  hero->setPosition({0, 0, 0});
  scheme.ShowObstacles();
  step();
  EXPECT_EQ(crate(), Vec3(1, 0, 20));
}

TEST_F(ObstacleContainerTest, FollowsACurveAndBeginsAnewOnTheNextRoad) {
  info.type = ObstacleContainerType::曲线移动;
  info.splineNodePos = {{0, 0, 0}, {0, 4, 0}};
  info.openDistanceMode = true;
  // The hero at z 0 is 20 units away, inside this distance, so the container starts without a
  // walk.
  info.activeDistance = 30;
  ObstacleGroup& scheme = enter(data);
  auto crate = [&] { return scheme.obstacleObjs[0]->position(); };
  stepFor(5.1f);
  EXPECT_NEAR(crate().y, 4, 0.2f);

  scheme.PutbackObstacles();
  // From z -60 the container is 80 units away, more than 30, so it has to wait at its start
  // instead of going on from the end of the curve.
  hero->setPosition({0, 0, -60});
  scheme.ShowObstacles();
  stepFor(1);
  EXPECT_EQ(crate(), Vec3(1, 0, 20));
}

TEST_F(ObstacleContainerTest, TenRoadsLeaveNothingBehind) {
  info.type = ObstacleContainerType::曲线移动;
  info.splineNodePos = {{0, 0, 0}, {0, 4, 0}};
  info.activeDistance = 90;
  SpawnManager::instance->prefabNames = {"Crate"};
  for (const char* type : {"两点移动", "原地漂浮", "曲线移动", "折线移动"}) {
    // The name uses the list's size before the push and the obstacleID the size after it: the
    // first new prefab is Crate1 with ID 2, because IDs count from 1.
    std::string name = fmt::format("Crate{}", SpawnManager::instance->prefabNames.size());
    content.write(
        "Obstacle/" + name + ".xml",
        fmt::format("<object name='{}'><ObstacleComponent type='{}'/><object name='obstacleTrans'/></object>",
                    name, type));
    SpawnManager::instance->prefabNames.push_back(name);
    ObstacleComponentFieldInfoData crate = data.obstacleInfoList[0];
    crate.obstacleID = int(SpawnManager::instance->prefabNames.size());
    // No container has the ID 0, so these four crates stand on the road by themselves.
    crate.containerId = 0;
    crate.moveSpeed = 9;
    crate.activeType = ActiveType::触发器激活;
    crate.triggerTargetInfo = std::make_shared<TriggerTargetData>();
    crate.splineNodePos = {{0, 0, 0}, {0, 4, 0}};
    crate.brokenLinePoints = {{.speed = 9}, {.point = {0, 1, 0}}};
    crate.autoRecycle = true;
    data.obstacleInfoList.push_back(crate);
  }
  ObstacleGroup& scheme = enter(data);
  auto leave = [&] { scheme.PutbackObstacles(), step(); };
  // One round is put back before counting, so that objects kept for reuse belong to the baseline
  // and do not look like a leak.
  leave();
  // Inactive components must count too, or objects that were put away but never used again would
  // go unnoticed.
  auto count = [] { return Scene::getAll<Component>(Inactive::Include).size(); };
  std::size_t before = count();
  for (int road = 0; road < 10; ++road) {
    scheme.ShowObstacles();
    step();
    // The obstacles wait for a trigger, and the hero touches none here, so each is started by
    // hand; otherwise the movers would never run.
    for (const Ref<ObstacleComponent>& obstacle : scheme.obstacleComps) obstacle->ActiveTriggerResult();
    stepFor(1);
    leave();
  }
  EXPECT_THAT(logged(), testing::IsEmpty());
  EXPECT_EQ(count(), before);
}

TEST_F(ObstacleContainerTest, ItsFieldCanStartIt) {
  struct Case {
    ActiveType type;
    // The call cause must start the container, while other is a near miss that must leave it at
    // rest.
    std::function<void(ObstacleContainer&)> cause, other;
  };
  Dummy& enemy = Object::create("enemy").add<Dummy>();  // without health
  auto meet = [&](ObstacleContainer& container) {
    container.SetActiveEnemy(enemy), container.UpdateEnemyTrigger();
  };
  auto wave = [](int number) {
    // The number is captured by value, because the returned lambda outlives the parameter.
    return [number](ObstacleContainer& container) { container.EnemyWaveFinished(number); };
  };
  auto time = [](int number) {
    return [number](ObstacleContainer& container) { container.UpdateFieldTime(number, 0); };
  };
  for (const Case& each :
       {Case{ActiveType::时间激活, time(1), time(0)}, Case{ActiveType::怪物死光激活, wave(1), wave(0)},
        Case{ActiveType::怪物血量激活, meet, wave(1)}}) {
    info.activeType = each.type;
    ObstacleContainer& container = *enter(data).obstacleContainers[0];
    each.other(container);
    stepFor(0.5f);
    EXPECT_EQ(container.object().position().y, 0);
    each.cause(container);
    stepFor(0.5f);
    EXPECT_GT(container.object().position().y, 0);
    EXPECT_EQ(container.GetActiveEnemyID(), -1);
  }
}

TEST_F(ObstacleContainerTest, ATouchOfTheHeroStartsIt) {
  // The body comes before the road is entered, as the container now reacts to a touch and not to
  // distance.
  embody();
  info.activeType = ActiveType::触发器激活;
  ObstacleContainer& container = *enter(data).obstacleContainers[0];
  stepFor(0.5f);
  EXPECT_EQ(container.object().position().y, 0);
  // At z 19 the hero is one unit from the middle of a container whose size is 4, so the two
  // overlap.
  walkTo(19);
  stepFor(0.5f);
  EXPECT_GT(container.object().position().y, 0);
  // The box is switched off by the first touch, so later touches find nothing to start.
  EXPECT_FALSE(container.object().get<BoxCollider>()->isEnabled());
}

}  // namespace
