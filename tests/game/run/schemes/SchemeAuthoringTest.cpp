// What a designer does with a scheme.
#include "engine/scene/EditedScene.h"
#include "game/enemies/fields/EnemyContainer.h"
#include "game/enemies/fields/EnemyField.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/obstacles/ObstacleContainer.h"
#include "game/obstacles/movers/SplineObstacleNodes.h"
#include "game/pickups/PickupSpawnGroup.h"
#include "game/run/schemes/ObstacleGroup.h"
#include "game/run/schemes/Obstacles.h"
#include "leveldata/editor/DataSerializableProxyBehavior.h"
#include "leveldata/editor/RecordOrigin.h"
#include "leveldata/records/ObstacleGroupData.h"
#include "tests/game/run/schemes/RoadTest.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct SchemeAuthoringTest : RoadTest {
  std::shared_ptr<ObstacleGroupData> record = std::make_shared<ObstacleGroupData>();

  static ObstacleComponentFieldInfoData crate(int kind, float z) {
    ObstacleComponentFieldInfoData data;
    data.obstacleID = kind;
    data.localPosition = {0, 0, z};
    data.localScale = Vec3(1);
    return data;
  }
  static EnemyFieldData field(float z) {
    EnemyFieldData data;
    data.localPosition = {0, 0, z};
    data.localScale = Vec3(1);
    data.enemyWaves.resize(1);
    data.enemyWaves[0].localScale = Vec3(1);
    return data;
  }
  ObstacleGroup& lay() {
    EditedScene::begin();
    auto& proxy = DataSerializableProxyBehavior::CreateDataSerializableProxy(
        road, record, &DefaultDataSerializableFactory<ObstacleGroupData>::Instance, "scheme");
    ObstacleGroup& scheme = *proxy.object().get<ObstacleGroup>();
    scheme.DeserializeObstacles();
    return scheme;
  }
  std::vector<float> obstacles() const {
    std::vector<float> places;
    for (const auto& obstacle : record->obstacleInfoList) places.push_back(obstacle.localPosition.z);
    return places;
  }
};

TEST_F(SchemeAuthoringTest, OnlyWhatWasDeletedIsGone) {
  record->obstacleInfoList = {crate(1, 10), crate(99, 20), crate(1, 30)};
  ObstacleGroup& scheme = lay();
  ASSERT_TRUE(scheme.SerializeObstacles());
  ASSERT_TRUE(scheme.SerializeObstacles()) << "the second time, none is shown";
  EXPECT_THAT(obstacles(), testing::UnorderedElementsAre(10, 20, 30))
      << "nobody knows what 99 is, but it stays";

  scheme.DeserializeObstacles();
  for (const auto& shown : scheme.object().getAllBelow<ObstacleComponent>()) shown->object().destroyNow();
  ASSERT_TRUE(scheme.SerializeObstacles());
  EXPECT_THAT(obstacles(), ElementsAre(20));
}

TEST_F(SchemeAuthoringTest, AnObstacleBelongsToTheWaveOnWhichItStands) {
  record->enemyFields = {field(80), field(40)};
  record->obstacleInfoList = {crate(1, 10)};
  ObstacleGroup& scheme = lay();
  Object& crate = scheme.object().getBelow<ObstacleComponent>()->object();
  crate.setParent(scheme.enemyFields[1]->enemyWaves[0]->object());
  ASSERT_TRUE(scheme.SerializeObstacles());
  EXPECT_EQ(record->obstacleInfoList[0].fieldID, 2) << "the hero comes to it second";
  EXPECT_EQ(record->obstacleInfoList[0].localPosition.z, -70);
  EXPECT_EQ(record->enemyFields[0].localPosition.z, 80) << "the records keep their order";
}

TEST_F(SchemeAuthoringTest, AContainerMovesWithItsWaveButIsStoredInItsScheme) {
  record->enemyFields = {field(30)};
  record->obstacleContainerList.resize(2);
  for (int i = 0; i < 2; ++i) {
    ObstacleContainerFieldInfoData& container = record->obstacleContainerList[i];
    container.containerId = i + 1;
    container.enemyFieldId = 1;
    container.localPosition = {1, 0, 40};
    container.localScale = Vec3(1);
  }
  ObstacleGroup& scheme = lay();
  EXPECT_EQ(scheme.obstacleContainers[0]->object().parent(), &scheme.enemyFields[0]->enemyWaves[0]->object());
  scheme.enemyFields[0]->object().translate({0, 0, 5});
  scheme.obstacleContainers[0]->object().destroyNow();
  ASSERT_TRUE(scheme.SerializeObstacles());
  ASSERT_EQ(record->obstacleContainerList.size(), 1u);
  EXPECT_EQ(record->obstacleContainerList[0].localPosition, Vec3(1, 0, 45));
  EXPECT_EQ(record->obstacleContainerList[0].containerId, 2) << "obstacles know it by this number";
}

TEST_F(SchemeAuthoringTest, ACurveHasNodesThatCanBeMoved) {
  record->obstacleContainerList.resize(1);
  ObstacleContainerFieldInfoData& container = record->obstacleContainerList[0];
  container.containerId = 1;
  container.type = ObstacleContainerType::曲线移动;
  container.localScale = Vec3(1);
  container.splineNodePos = {Vec3(0), {0, 0, 9}};
  container.splineNodeRot = {{}, {}};
  record->pickupGroups = {{.containerId = 1, .position = {Vec3(0), kForward}}};
  record->pickupGroups[0].localScale = Vec3(1);
  record->obstacleInfoList = {crate(1, 10)};
  record->obstacleInfoList[0].containerId = 1;
  ObstacleGroupData before = *record;
  ObstacleGroup& scheme = lay();
  ASSERT_TRUE(scheme.SerializeObstacles());
  EXPECT_TRUE(equalFields(ObstacleGroupData::description, &before, record.get())) << "nothing was changed";

  scheme.object().getBelow<SplineObstacleNodes>()->mTransforms[1]->setLocalPosition({0, 3, 9});
  ASSERT_TRUE(scheme.SerializeObstacles());
  EXPECT_THAT(record->obstacleContainerList[0].splineNodePos, ElementsAre(Vec3(0), Vec3(0, 3, 9)));
}

TEST_F(SchemeAuthoringTest, ASchemeIsWrittenBeforeItIsHidden) {
  record->obstacleInfoList = {crate(1, 10)};
  ObstacleGroup& scheme = lay();
  scheme.object().getBelow<ObstacleComponent>()->object().translate({0, 0, 5});
  auto& schemes = road.getOrAdd<Obstacles>();
  schemes.obstacle = {scheme.object()};
  schemes.HideObstacles();
  EXPECT_THAT(obstacles(), ElementsAre(15));
  EXPECT_FALSE(scheme.object().isActiveSelf());
}

TEST_F(SchemeAuthoringTest, ARunMakesNoneOfTheTools) {
  record->obstacleInfoList = {crate(1, 10)};
  record->enemyFields = {field(40)};
  record->pickupGroups.resize(1);
  record->pickupGroups[0].splinePointsPos = {Vec3(0), kForward};
  ObstacleGroup& scheme = enter(*record);
  EXPECT_FALSE(scheme.object().getBelow<RecordOrigin>());
  EXPECT_FALSE(scheme.pickupGroups[0]->object().get("SpawnCreater"));
}

}  // namespace
