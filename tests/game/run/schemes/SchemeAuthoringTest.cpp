// What a designer does with a scheme.
#include "engine/physics/Collider.h"
#include "engine/scene/EditedScene.h"
#include "game/enemies/fields/EnemyContainer.h"
#include "game/enemies/fields/EnemyControl.h"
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

// A test fills record, calls lay, changes the objects and then calls SerializeObstacles. The
// record is shared with the proxy that lay creates, so the result is read straight from it.
struct SchemeAuthoringTest : RoadTest {
  std::shared_ptr<ObstacleGroupData> record = std::make_shared<ObstacleGroupData>();

  static ObstacleComponentFieldInfoData crate(int kind, float z) {
    ObstacleComponentFieldInfoData data;
    data.obstacleID = kind;
    data.localPosition = {0, 0, z};
    data.localScale = Vec3(1);
    return data;
  }
  // The wave keeps its default local position, so it stands where the field stands. A place on the
  // wave is therefore the distance from the field.
  static EnemyFieldData field(float z) {
    EnemyFieldData data;
    data.localPosition = {0, 0, z};
    data.localScale = Vec3(1);
    data.enemyWaves.resize(1);
    data.enemyWaves[0].localScale = Vec3(1);
    return data;
  }
  // Lays out whatever record points to at the moment of the call. A test that exchanges record can
  // thus call it again and get a second scheme on the same road. The group is already on the
  // proxy's object when it is fetched, but its parts only appear with DeserializeObstacles.
  ObstacleGroup& lay() {
    EditedScene::begin();
    auto& proxy = DataSerializableProxyBehavior::CreateDataSerializableProxy(
        road, record, &DefaultDataSerializableFactory<ObstacleGroupData>::Instance, "scheme");
    ObstacleGroup& scheme = *proxy.object().get<ObstacleGroup>();
    scheme.DeserializeObstacles();
    return scheme;
  }
  // Reads the stored places from the record and not from the scene, so it shows nothing of a
  // change until that has been serialized.
  std::vector<float> obstacles() const {
    std::vector<float> places;
    for (const auto& obstacle : record->obstacleInfoList) places.push_back(obstacle.localPosition.z);
    return places;
  }
};

// An obstacle without an object is not the same as a deleted one. Kind 1 has a prefab and kind 99
// has none, so the record at 20 never gets an object, yet each write must keep it.
TEST_F(SchemeAuthoringTest, OnlyWhatWasDeletedIsGone) {
  record->obstacleInfoList = {crate(1, 10), crate(99, 20), crate(1, 30)};
  ObstacleGroup& scheme = lay();
  ASSERT_TRUE(scheme.SerializeObstacles());
  ASSERT_TRUE(scheme.SerializeObstacles()) << "the second time, none is shown";
  EXPECT_THAT(obstacles(), testing::UnorderedElementsAre(10, 20, 30))
      << "nobody knows what 99 is, but it stays";

  // The crates have to be shown again first, since only an object that was there can be deleted.
  // Destroying both then removes 10 and 30, while 20 stays because its missing object says
  // nothing.
  scheme.DeserializeObstacles();
  for (const auto& shown : scheme.object().getAllBelow<ObstacleComponent>()) shown->object().destroyNow();
  ASSERT_TRUE(scheme.SerializeObstacles());
  EXPECT_THAT(obstacles(), ElementsAre(20));
}

// The scheme lists its fields by their place on the road, while the record keeps the order in
// which they were written. Index 1 of the scheme is thus the field at 80, which is index 0 in the
// record. The crate at 10 keeps its place in the world when it is hung there, so it is stored as
// 10 - 80 = -70.
TEST_F(SchemeAuthoringTest, AnObstacleBelongsToTheWaveOnWhichItStands) {
  record->enemyFields = {field(80), field(40)};
  record->obstacleInfoList = {crate(1, 10)};
  ObstacleGroup& scheme = lay();
  Object& crate = scheme.object().getBelow<ObstacleComponent>()->object();
  crate.setParent(scheme.enemyFields[1]->enemyWaves[0]->object());
  ASSERT_TRUE(scheme.SerializeObstacles());
  // Fields are numbered from 1 in the order of the road, so index 1 gives 2. A 0 means that the
  // obstacle belongs to no field.
  EXPECT_EQ(record->obstacleInfoList[0].fieldID, 2) << "the hero comes to it second";
  EXPECT_EQ(record->obstacleInfoList[0].localPosition.z, -70);
  EXPECT_EQ(record->enemyFields[0].localPosition.z, 80) << "the records keep their order";
}

// Parts that hang on the field itself and not on one of its waves are still stored relative to the
// scheme. The field is at 40 and the parts are at 50, so a place taken from the parent would
// wrongly be 10.
TEST_F(SchemeAuthoringTest, WhatWasHungBelowAFieldStaysWhereItStands) {
  // Works for each kind of record. The scale is set only where the type has one, which is decided
  // at compile time.
  auto placed = [](auto data) {
    data.localPosition.z = 50;
    if constexpr (requires { data.localScale; }) data.localScale = Vec3(1);
    return data;
  };
  record->enemyFields = {field(40)};
  record->obstacleInfoList = {crate(1, 50)};
  record->pickupGroups = {placed(PickupSpawnGroupData{})};
  record->pushPoints = {placed(PushPointData{})};
  record->trapControls = {placed(TrapControlData{})};
  ObstacleGroup& scheme = lay();
  Object& fight = scheme.enemyFields[0]->object();
  // The field is left out, as it can't become its own parent.
  for (const Ref<Object>& part : scheme.object().children())
    if (part != Ref(fight)) part->setParent(fight);
  ASSERT_TRUE(scheme.SerializeObstacles());
  EXPECT_EQ(record->obstacleInfoList[0].localPosition.z, 50);
  EXPECT_EQ(record->pickupGroups[0].localPosition.z, 50);
  EXPECT_EQ(record->pushPoints[0].localPosition.z, 50);
  EXPECT_EQ(record->trapControls[0].localPosition.z, 50);
}

// The field exists but has a single wave, so container 3 can't be found. The place is still read
// from the field, which gives 40 + 5 = 45 on the scheme, and the number of the field becomes 0 so
// that the next layout finds the obstacle there.
TEST_F(SchemeAuthoringTest, AnObstacleOfAMissingWaveBecomesOneOfTheScheme) {
  record->enemyFields = {field(40)};
  record->obstacleInfoList = {crate(1, 5)};
  record->obstacleInfoList[0].fieldID = 1;
  record->obstacleInfoList[0].enemyContainerID = 3;
  ASSERT_TRUE(lay().SerializeObstacles());
  EXPECT_EQ(record->obstacleInfoList[0].fieldID, 0);
  EXPECT_EQ(record->obstacleInfoList[0].localPosition.z, 45);
}

// A container names its field and wave by number, and these must be cleared when it no longer
// hangs on a wave. Hanging it on the field is not enough to keep them, so both the field and the
// scheme are tried as the new parent.
TEST_F(SchemeAuthoringTest, AContainerThatLeavesItsWaveForgetsIt) {
  record->enemyFields = {field(40)};
  // The second wave starts as a copy of the first, so it needs a number of its own before the
  // container can refer to it.
  record->enemyFields[0].enemyWaves.resize(2, record->enemyFields[0].enemyWaves[0]);
  record->enemyFields[0].enemyWaves[1].containerID = 1;
  record->obstacleContainerList.resize(1);
  record->obstacleContainerList[0].containerId = record->obstacleContainerList[0].enemyFieldId =
      record->obstacleContainerList[0].enemyContainerId = 1;
  record->obstacleContainerList[0].localScale = Vec3(1);
  record->obstacleInfoList = {crate(1, 5)};
  record->obstacleInfoList[0].containerId = 1;
  ObstacleGroup& scheme = lay();
  // The field has to come first. Its address is taken before the loop starts, and
  // DeserializeObstacles lays out the parts again at the end of each round, while the scheme's own
  // object stays the same.
  for (Object* holder : {&scheme.enemyFields[0]->object(), &scheme.object()}) {
    scheme.obstacleContainers[0]->object().setParent(*holder);
    ASSERT_TRUE(scheme.SerializeObstacles());
    EXPECT_EQ(record->obstacleContainerList[0].enemyFieldId, 0);
    EXPECT_EQ(record->obstacleContainerList[0].enemyContainerId, 0) << "or its obstacles would never appear";
    EXPECT_EQ(record->obstacleInfoList[0].fieldID, 0) << "or they would leave it";
    scheme.DeserializeObstacles();
  }
}

// In the scene the container is a child of the wave and moves with it, but its stored place is
// relative to the scheme. Moving the field from 30 to 35 takes the container from 40 to 45, and 45
// is stored, not its distance of 10 from the wave.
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
  // Deleting the first container moves the second to index 0 of the list. Its number must stay 2
  // all the same, because obstacles refer to the number and not to the index.
  scheme.obstacleContainers[0]->object().destroyNow();
  ASSERT_TRUE(scheme.SerializeObstacles());
  ASSERT_EQ(record->obstacleContainerList.size(), 1u);
  EXPECT_EQ(record->obstacleContainerList[0].localPosition, Vec3(1, 0, 45));
  EXPECT_EQ(record->obstacleContainerList[0].containerId, 2) << "obstacles know it by this number";
}

// First checks that laying out and storing an untouched scheme gives back equal records, including
// a pickup group and an obstacle that ride on the container. Only then is a node moved, so that a
// difference can come from nothing else.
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
  // A copy from before the layout is needed, since serializing writes into the same record that
  // the test holds.
  ObstacleGroupData before = *record;
  ObstacleGroup& scheme = lay();
  ASSERT_TRUE(scheme.SerializeObstacles());
  EXPECT_TRUE(equalFields(ObstacleGroupData::description, &before, record.get())) << "nothing was changed";

  // Nodes are stored in the container's own space, so the local position set here is the value
  // expected in the record. The first node must not change with it.
  scheme.object().getBelow<SplineObstacleNodes>()->mTransforms[1]->setLocalPosition({0, 3, 9});
  ASSERT_TRUE(scheme.SerializeObstacles());
  EXPECT_THAT(record->obstacleContainerList[0].splineNodePos, ElementsAre(Vec3(0), Vec3(0, 3, 9)));
}

// The first of these two records is that of the original.
template <class T>
void expectTwins(std::vector<T> records) {
  // Checked first because the lines below use the second record. A failed assertion leaves just
  // this function, so the caller goes on to the other kinds of record.
  ASSERT_EQ(records.size(), 2u) << T::description.name();
  // A copy may have another name, and a copied container needs another number, so both are made
  // equal before the comparison. The records came by value, so this doesn't touch those of the
  // test.
  if constexpr (requires { records[0].name; }) records[1].name = records[0].name;
  if constexpr (requires { records[0].containerId; }) records[1].containerId = records[0].containerId;
  EXPECT_TRUE(equalFields(T::description, &records[0], &records[1])) << T::description.name();
}

// Each kind of part gets one record with values that differ from the defaults, is laid out, copied
// within the scheme and stored. A field that gets lost on the way through the copied object then
// shows up as a difference between the twins.
TEST_F(SchemeAuthoringTest, ACopyIsStoredLikeItsOriginal) {
  auto placed = [](auto data) {
    data.localPosition = {1, 2, 3};
    if constexpr (requires { data.localRotation; }) data.localRotation = Quat::none();
    if constexpr (requires { data.localScale; }) data.localScale = Vec3(2);
    return data;
  };
  EnemyFieldData fight = placed(field(40));
  fight.endPos = {0, 0, 9};
  fight.isBossRange = true;
  fight.startRot = fight.endRot = fight.bossLeftRot = fight.bossRightRot = Quat::none();
  fight.bossRightPos = {0, 0, 7};
  fight.enemyWaves[0] = placed(fight.enemyWaves[0]);
  EnemyControlData enemy = placed(EnemyControlData{.hp = 5});
  // These parts hang on pointers that may be null. They are filled in here because a copy that
  // dropped them would otherwise look like its original.
  enemy.lostItemData = std::make_shared<EnemyLostItemData>();
  enemy.obstacleMoveComponent = std::make_shared<ObstacleMoveComponentData>();
  enemy.obstacleMoveComponent->nodesPos = {kForward};
  fight.enemyWaves[0].enemys = {enemy};
  fight.protectedNpcControl =
      std::make_shared<ProtectedNpcControlData>(placed(ProtectedNpcControlData{.hp = 8}));
  record->enemyFields = {fight};
  ObstacleContainerFieldInfoData container;
  container.containerId = 1;
  container.type = ObstacleContainerType::曲线移动;
  container.splineNodePos = {Vec3(0), {0, 0, 9}};
  container.splineNodeRot = {Quat::none(), Quat::none()};
  record->obstacleContainerList = {placed(container)};
  // The place given by placed replaces the 10 of the crate, just as it replaced the 40 of the
  // field, so both are stored at (1, 2, 3).
  record->obstacleInfoList = {placed(crate(1, 10))};
  record->pickupGroups = {placed(PickupSpawnGroupData{
      .position = {Vec3(0), kForward}, .spawnID = 1, .splinePointsPos = {Vec3(0), kForward}})};
  record->cameraParameterRecord = {placed(CameraParameterRecorderData{.height = 3, .colliderRadius = 4})};
  record->storyControl = {placed(StoryControlData{.size = Vec3(1), .storyID = 3})};
  record->obstacleCameras = {
      placed(ObstacleCameraData{.nodesLocalPosition = {kForward}, .size = Vec3(3), .rotate = {kUp}})};
  record->obstacleCG = {placed(ObstacleCGData{.size = Vec3(3), .localPositionBoss = kForward})};
  record->trainModeTrigger = {placed(TrainModeTriggerData{.colliderSize = Vec3(3), .endPos = kForward})};
  record->pushPoints = {placed(PushPointData{.speakId = 3})};
  record->trapControls = {placed(TrapControlData{.trapId = 3, .dropTimes = {1, 2}})};
  record->independentCameras = {placed(RoadIndependentCameraData{.ID = 3, .animBoneName = "a"})};
  ObstacleGroup& scheme = lay();
  for (const Ref<Object>& part : scheme.object().children()) part->copy(scheme.object());
  ASSERT_TRUE(scheme.SerializeObstacles());
  expectTwins(record->enemyFields);
  expectTwins(record->obstacleContainerList);
  expectTwins(record->obstacleInfoList);
  expectTwins(record->pickupGroups);
  expectTwins(record->cameraParameterRecord);
  expectTwins(record->storyControl);
  expectTwins(record->obstacleCameras);
  expectTwins(record->obstacleCG);
  expectTwins(record->trainModeTrigger);
  expectTwins(record->pushPoints);
  expectTwins(record->trapControls);
  expectTwins(record->independentCameras);
}

// The size of a box is taken from its collider when the scheme is stored, so a designer can change
// it in the scene. All boxes get three different numbers, which would also reveal swapped axes.
TEST_F(SchemeAuthoringTest, ABoxIsStoredAsItStandsThere) {
  record->storyControl.resize(1);
  record->obstacleCameras.resize(1);
  record->obstacleCG.resize(1);
  record->trainModeTrigger.resize(1);
  // The type is set because the test expects this trap to have a box that can be resized.
  record->trapControls = {{.activeType = TrapActiveType::触发器}};
  ObstacleGroup& scheme = lay();
  for (const Ref<BoxCollider>& box : scheme.object().getAllBelow<BoxCollider>()) box->setSize({4, 5, 6});
  ASSERT_TRUE(scheme.SerializeObstacles());
  EXPECT_EQ(record->storyControl[0].size, Vec3(4, 5, 6));
  EXPECT_EQ(record->obstacleCameras[0].size, Vec3(4, 5, 6));
  EXPECT_EQ(record->obstacleCG[0].size, Vec3(4, 5, 6));
  EXPECT_EQ(record->trainModeTrigger[0].colliderSize, Vec3(4, 5, 6));
  EXPECT_EQ(record->trapControls[0].colliderSize, Vec3(4, 5, 6));
}

// The field becomes a boss range only after it was laid out, and its end mark is destroyed as
// well. Storing must cope with both and fall back to a mark 5 ahead of the field, which is 45 on
// the scheme.
TEST_F(SchemeAuthoringTest, AFieldGetsTheMarksThatItLacks) {
  record->enemyFields = {field(40)};
  ObstacleGroup& scheme = lay();
  scheme.enemyFields[0]->isBossRange = true;
  scheme.enemyFields[0]->end->destroyNow();
  ASSERT_TRUE(scheme.SerializeObstacles());
  EXPECT_EQ(record->enemyFields[0].endPos, Vec3(0, 0, 5));
  EXPECT_EQ(record->enemyFields[0].bossRightPos, Vec3(0, 0, 5)) << "the boss may fight in all of it";
}

// The interval of each wave equals its first number and so tells which wave is which after they
// are renumbered. Waves 0, 1, 2 become 1, 2 and a copy of 2, which are stored as numbers 0, 1, 2
// with intervals 1, 2, 2.
TEST_F(SchemeAuthoringTest, WavesAreCountedAnewWhenSomeWereCopiedOrDeleted) {
  EnemyFieldData fight = field(40);
  fight.enemyWaves.resize(3, fight.enemyWaves[0]);
  for (int i = 0; i < 3; ++i) {
    fight.enemyWaves[i].containerID = i;
    fight.enemyWaves[i].interval = float(i);
  }
  record->enemyFields = {fight};
  record->obstacleInfoList = {crate(1, 10)};
  record->obstacleInfoList[0].fieldID = 1;
  record->obstacleInfoList[0].enemyContainerID = 2;
  ObstacleGroup& scheme = lay();
  EnemyField& shown = *scheme.enemyFields[0];
  shown.enemyWaves[0]->object().destroyNow();
  // Index 2 still means the wave with interval 2, although the first was just destroyed. The
  // obstacle standing on that wave is copied with it, which is why two are expected below.
  shown.enemyWaves[2]->object().copy(shown.object());
  // The second round starts from what the first one stored, so numbers that shift with each write
  // would be noticed.
  for (int times : {1, 2}) {
    ASSERT_TRUE(scheme.SerializeObstacles()) << times;
    std::vector<std::pair<int, float>> waves;
    for (const EnemyContainerData& wave : record->enemyFields[0].enemyWaves)
      waves.emplace_back(wave.containerID, wave.interval);
    EXPECT_THAT(waves, ElementsAre(std::pair(0, 1.f), std::pair(1, 2.f), std::pair(2, 2.f)));
    ASSERT_EQ(record->obstacleInfoList.size(), 2u);
    for (int i : {0, 1}) {
      EXPECT_EQ(record->obstacleInfoList[i].fieldID, 1);
      // The original wave went from number 2 to 1 and its copy got 2. The obstacles must follow,
      // each to its own wave.
      EXPECT_EQ(record->obstacleInfoList[i].enemyContainerID, i + 1);
    }
    scheme.DeserializeObstacles();
  }
}

// An enemy can be stored only in a wave, and a wave only in a field. When one hangs a level too
// high, the whole write is refused and a message is logged, since going on would drop the enemy
// from the record.
TEST_F(SchemeAuthoringTest, NoEnemyIsLostBesideTheWaves) {
  record->enemyFields = {field(40)};
  record->enemyFields[0].enemyWaves[0].enemys.resize(1);
  ObstacleGroup& scheme = lay();
  Object& enemy = scheme.object().getBelow<EnemyControl>()->object();
  Object &wave = *enemy.parent(), &fight = *wave.parent();
  for (auto [part, holder, wrong] : {std::tuple(&enemy, &wave, &fight), {&wave, &fight, &scheme.object()}}) {
    part->setParent(*wrong);
    EXPECT_FALSE(scheme.SerializeObstacles());
    // Put back at once, so that the next round has a single fault and the final write can succeed.
    part->setParent(*holder);
  }
  EXPECT_THAT(
      logged(),
      ElementsAre(testing::HasSubstr("needs an EnemyContainer"), testing::HasSubstr("needs an EnemyField")));
  EXPECT_TRUE(scheme.SerializeObstacles());
  EXPECT_EQ(record->enemyFields[0].enemyWaves[0].enemys.size(), 1u);
}

// Both schemes start with a container numbered 1. When one moves across, the first scheme must
// forget it, and the second must give it a free number, here 2, so that obstacles can tell the two
// apart.
TEST_F(SchemeAuthoringTest, AContainerBelongsToOneScheme) {
  record->enemyFields = {field(40)};
  record->obstacleContainerList.resize(1);
  record->obstacleContainerList[0].containerId = 1;
  record->obstacleContainerList[0].enemyFieldId = 1;
  record->obstacleContainerList[0].localScale = Vec3(1);
  ObstacleGroup& from = lay();
  // The copy is made before the exchange takes place. fromRecord is then the record that the first
  // scheme writes to, and the second scheme gets a separate one with equal contents.
  auto fromRecord = std::exchange(record, std::make_shared<ObstacleGroupData>(*record));
  ObstacleGroup& to = lay();
  from.obstacleContainers[0]->object().setParent(to.enemyFields[0]->enemyWaves[0]->object());
  ASSERT_TRUE(from.SerializeObstacles());
  ASSERT_TRUE(to.SerializeObstacles());
  EXPECT_THAT(fromRecord->obstacleContainerList, IsEmpty());
  ASSERT_EQ(record->obstacleContainerList.size(), 2u);
  EXPECT_EQ(record->obstacleContainerList[1].containerId, 2);
}

// Hiding a scheme must not lose unsaved work. The crate is moved from 10 to 15 and nothing is
// serialized by hand, so the 15 in the record can only come from HideObstacles.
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

// Lays out the scheme with enter, as a run does, and not with lay, which begins an edited scene.
// The helpers for editing must then be absent, even though there are an obstacle, a field and a
// pickup group with spline points that could have them.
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
