/*
 * Checks the tree of objects through which a road is edited. CreateProxyObjects builds the tree
 * from the SegmentSequence, and stepping the scene carries changes of the objects back into that
 * record, so the tests edit an object, step, and then read the road. The record can also be stored
 * as text in encodedData. editorEvent is one hook shared by all behaviors, which the fixture sets
 * anew for each test.
 */
#include "leveldata/editor/DataSerializableBehavior.h"

#include "engine/scene/EditedScene.h"
#include "leveldata/editor/DataSerializableArrayBehavior.h"
#include "leveldata/editor/DataSerializableProxyBehavior.h"
#include "leveldata/editor/SegmentGeneratorEditorBehavior.h"
#include "leveldata/track/SegmentSequence.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

// A straight road with two chunks of three waypoints each, as a tree.
struct DataSerializableBehaviorTest : EngineTest {
  std::shared_ptr<SegmentSequence> road = std::make_shared<SegmentSequence>();
  Object& top = Object::create("Road");
  // Declared after top because it is made from it; members are set up in the order of their
  // declaration.
  SegmentGeneratorEditorBehavior& behavior = top.add<SegmentGeneratorEditorBehavior>();

  DataSerializableBehaviorTest() {
    EditedScene::begin();
    *DataSerializableBehavior::editorEvent = [](DataSerializableBehavior& changed) {
      changed.encodedData = changed.SaveEncodedData();
    };
    road->chunks.resize(2);
    for (TrackChunk& chunk : road->chunks)
      for (float z : {0, 20, 50}) {
        chunk.waypoints.emplace_back();
        chunk.waypoints.back().position.z = z;
      }
    road->obstacles.resize(1);
    // The record has to be in place first, since the tree is built from it.
    behavior.segmentGenerator = road;
    behavior.CreateProxyObjects();
    logged();
  }
  Object& at(const char* path) { return *top.find(path); }
  static std::vector<std::string> namesBelow(const Object& object) {
    std::vector<std::string> names;
    for (const Ref<Object>& child : object.children()) names.push_back(child->name());
    return names;
  }
};

TEST_F(DataSerializableBehaviorTest, EachListAndEachRecordHasAnObject) {
  EXPECT_THAT(namesBelow(top), ElementsAre("Chunks", "Obstacles", "Builds"));
  EXPECT_THAT(namesBelow(at("Chunks")), ElementsAre("0-TrackChunk", "1-TrackChunk"));
  EXPECT_THAT(namesBelow(at("Chunks/1-TrackChunk")), ElementsAre("Waypoints"));
  EXPECT_THAT(namesBelow(at("Obstacles/0-ObstacleGroupData")), ElementsAre()) << "its component shows it";
  EXPECT_TRUE(at("Obstacles/0-ObstacleGroupData").get("ObstacleGroup"));
}

TEST_F(DataSerializableBehaviorTest, RecordsAreCountedAnewWhenOneGoesOrComes) {
  step();
  auto waypoints = at("Chunks/0-TrackChunk/Waypoints").get<DataSerializableArrayBehavior>();
  // Removes the waypoint at 20. The one at 50 then moves up to place 1, in its name as well as in
  // the record.
  waypoints->object().child(1).destroyNow();
  step();
  EXPECT_THAT(namesBelow(waypoints->object()), ElementsAre("0-TrackWaypoint", "1-TrackWaypoint"));
  ASSERT_EQ(road->chunks[0].waypoints.size(), 2u);
  EXPECT_EQ(road->chunks[0].waypoints[1].position.z, 50);
  waypoints->AddEmptyProxy()->object().setLocalPosition({0, 0, 70});
  step(2);
  ASSERT_EQ(road->chunks[0].waypoints.size(), 3u);
  EXPECT_EQ(road->chunks[0].waypoints[2].position.z, 70);

  // Sorting goes by the number before the dash: 2 comes before 10, though as text "10-a" would
  // come first. A name without a number goes to the front.
  waypoints->object().child(0).setName("10-a");
  waypoints->object().child(1).setName("2-b");
  waypoints->object().child(2).setName("c");
  std::vector<std::string> sorted;
  for (const auto& proxy : waypoints->GetSortedProxies()) sorted.push_back(proxy->object().name());
  EXPECT_THAT(sorted, ElementsAre("c", "2-b", "10-a"));
}

TEST_F(DataSerializableBehaviorTest, WaypointsStayWhereChunksCanMeet) {
  // The child(0) in the middle is Waypoints, the only object below a chunk.
  auto waypoint = [&](int chunk, int place) -> Object& {
    return at("Chunks").child(chunk).child(0).child(place);
  };
  waypoint(0, 0).setLocalPosition({1, 2, 3});
  waypoint(0, 0).setLocalEuler({0, 30, 0});
  waypoint(0, 1).setLocalPosition({1, 0, 20});
  waypoint(0, 2).setLocalEuler({10, 20, 30});
  waypoint(1, 2).setLocalEuler({10, 20, 30});
  step(3);
  auto expectAngles = [](const Quat& rotation, Vec3 degrees) {
    // Compares the rotations themselves, because different angles can describe the same one.
    EXPECT_LT(angleBetween(rotation, Quat::fromEuler(degrees)), 0.1f) << degrees.x << " " << degrees.y;
  };
  const auto &first = road->chunks[0].waypoints, &second = road->chunks[1].waypoints;
  EXPECT_EQ(first[0].position, Vec3(0));
  expectAngles(first[0].rotation, Vec3(0));
  EXPECT_EQ(first[1].position, Vec3(1, 0, 20));
  // The end of a chunk loses its turn of 10 about x and keeps 20 and 30. The next chunk begins
  // with the same 30 about z, so the two fit together. The end of the last chunk loses its turn
  // about z as well.
  expectAngles(first[2].rotation, {0, 20, 30});
  expectAngles(second[0].rotation, {0, 0, 30});
  expectAngles(second[2].rotation, {0, 20, 0});
  EXPECT_EQ(road->chunks[1].position, Vec3(0)) << "a chunk stores no place";
}

TEST_F(DataSerializableBehaviorTest, ASceneStoresTheRecordAsText) {
  std::string stored = behavior.SaveEncodedData();
  // Created inactive, so that encodedData is already filled when activation turns it into a
  // record.
  auto& other = Object::createInactive("Other").add<SegmentGeneratorEditorBehavior>();
  other.encodedData = stored;
  other.object().setActive(true);
  EXPECT_EQ(other.SaveEncodedData(), stored);
  EXPECT_EQ(std::dynamic_pointer_cast<SegmentSequence>(other.segmentGenerator)->chunks.size(), 2u);

  *DataSerializableBehavior::editorEvent = nullptr;
  logged();
  // With the hook cleared, the update only reports that it is missing.
  behavior.UpdateEncodedDataThroughSerializedObject();
  EXPECT_THAT(logged(), ElementsAre("Editor event is not exist!!"));
}

}  // namespace
