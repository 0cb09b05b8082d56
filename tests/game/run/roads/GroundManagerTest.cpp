/*
 * Checks how the chain of roads is built from a level's list of maps and how the run moves along
 * it. A test writes road files, names them in the list and loads them frame by frame. It then
 * reads the current road, its limits and the logged complaints. Some tests move on by calling the
 * chain directly, others by walking the hero or letting a train ride run. Entries that cannot be
 * used are logged and left out, and the rest still join into one chain.
 */
#include "game/run/roads/GroundManager.h"

#include "core/data/GameDataManager.h"
#include "engine/render/Screen.h"
#include "game/enemies/figures/EnemyLevelConfig.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/run/loading/AssetManager.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/roads/Ground.h"
#include "game/run/roads/TrainContainer.h"
#include "leveldata/format/RecordText.h"
#include "leveldata/track/MapRandom.h"
#include "tests/game/run/RunTest.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;

struct GroundManagerTest : RunTest {
  // Loading is spread over frames, so this steps until the callback has run and notes the
  // percentage before each step. The chain is initialised last, since it needs the loaded roads.
  void load() {
    bool isLoaded = false;
    AssetManager::instance->LoadAsset(Callback<>([&] { isLoaded = true; }));
    while (!isLoaded) {
      progress.push_back(AssetManager::instance->loadedAssetPercent);
      step();
    }
    chain.Initialize();
  }
  // Its second scheme is a ride.
  SegmentSequence beforeRide() const {
    SegmentSequence road = straight(120);
    road.obstacles.resize(2);
    // The trigger is what makes scheme 2 fit for a ride. Scheme 1 has none, and a ride that asks
    // for it is refused with "no place to get on".
    road.obstacles[1].trainModeTrigger.resize(1);
    road.obstacles[1].enemyFields = {{.enemyWaves = {{.enemys = {{.enemyID = 1, .activeTime = 1000}}}}}};
    return road;
  }
  std::string shown() const { return chain.curGround->object().name(); }

  std::vector<float> progress;  // in each frame
};

TEST_F(GroundManagerTest, EachRoadComesToWhereTheFirstOneStarts) {
  write(1, straight(120));
  write(2, straight(200));
  sequence({1, 2, 1});
  // Moved away from the origin before loading, so that the checks below can tell a road placed at
  // this start from one left at zero.
  chain.firstGround->start->setPosition({5, 0, 100});
  load();
  // An ASSERT, because the next line reads progress[1] and must not run on a shorter list.
  ASSERT_EQ(progress.size(), 2u);  // one road in each frame
  EXPECT_FLOAT_EQ(progress[1], 0.6f);

  EXPECT_EQ(shown(), "Road_1_1");
  EXPECT_EQ(chain.curGround->start->position(), Vec3(5, 0, 100));
  // The limits lie 30 inside both ends of the road. It starts at 100 and is 120 long, which gives
  // 130 and 220 - 30 = 190.
  EXPECT_EQ(chain.StartPoint().z, 130);
  EXPECT_EQ(chain.EndPoint().z, 190);
  EXPECT_EQ(EnemyManager::instance->RightLimited, 190);

  Ref<Object> first = chain.curGround->object();
  chain.ShowNextRoad();
  EXPECT_EQ(shown(), "Road_1_2");
  // The second road takes the same start, so 100 + 200 - 30 = 270, and the hero is back at the
  // left limit of 130.
  EXPECT_EQ(chain.EndPoint().z, 270);
  EXPECT_EQ(hero->position().z, 130);
  EXPECT_FALSE(first->isActive());
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Score_Game), 2);

  EXPECT_TRUE(chain.HasNextRoad());
  chain.ShowNextRoad();
  EXPECT_EQ(Ref(chain.curGround->object()), first);  // it is used again
  EXPECT_FALSE(chain.HasNextRoad());
}

TEST_F(GroundManagerTest, ALevelThatChoosesNoEnemiesIsReported) {
  SegmentSequence road = straight(120);
  road.obstacles.resize(2);
  write(1, road);
  // Schemes count from 1 and 0 chooses none. The road has two schemes without enemies, so 0 and 2
  // lack a field to clear, while 3 does not exist.
  for (int scheme : {0, 2, 3}) {
    roads->mapContentArrList = {{.mapContents = {{.mapID = 1, .obstacleID = scheme}}}};
    roads->ResetMapRandom();
    chain.InitLevelModel(4);
    load();
  }
  EXPECT_THAT(
      logged(),
      ElementsAre("Road_1_1 never ends: scheme 0 has no enemy field",
                  "Road_1_1 never ends: scheme 2 has no enemy field", "Road_1_1 has no obstacle scheme 3"));
}

TEST_F(GroundManagerTest, ALevelMayHaveEnemiesOfItsOwn) {
  auto& enemies = roads->object().add<EnemyLevelConfig>();
  // A config that has just been added names no enemies, and the names of the scene stay in force.
  chain.InitLevelModel(4);
  EXPECT_THAT(SpawnManager::instance->enemyNames, ElementsAre("One", "Two")) << "those of the scene";
  enemies.enemyNames = {"Two", "One"};
  enemies.strikers = 3;
  chain.InitLevelModel(4);
  EXPECT_EQ(EnemyManager::instance->turns.most, 3);
  // Enemy numbers count from 1 in the level's own order, so 1 is now "Two".
  EXPECT_EQ(SpawnManager::instance->GetSpawnObject(SpawnType::小怪, 1)->name(), "Two");
}

TEST_F(GroundManagerTest, GoesOnWhenTheHeroReachesTheEndOfAClearedRoad) {
  write(1, straight(120));
  write(2, straight(120));
  sequence({1, 2});
  load();
  walkTo(90);
  EXPECT_EQ(shown(), "Road_1_1");
  // Moving on takes two things, a finished road and a hero at its end. The first walk to 90 lacks
  // the former and the walk to 80 the latter.
  chain.TrainModeFinished();
  walkTo(80);
  EXPECT_EQ(shown(), "Road_1_1");
  walkTo(90);
  EXPECT_EQ(shown(), "Road_1_2");
}

TEST_F(GroundManagerTest, TheCameraGoesFurtherInANarrowerWindow) {
  write(1, straight(120));
  sequence({1});
  load();
  chain.InitScreenOffset();
  chain.screenOffset = 8;  // the test's camera sees nothing of the road
  Screen::pixels = {960, 720};
  step();
  // 960 by 720 is 4:3, which is three quarters as wide as 16:9, and the offset shrinks alike: 8 *
  // 3/4 = 6.
  EXPECT_FLOAT_EQ(CameraFollow::instance->leftLimited, chain.curLeftLimit + 6);
  // The window size is shared by the whole program, so it is put back for the tests that follow.
  // EXPECT does not end the test, so this line is reached even after a mismatch.
  Screen::pixels = Screen::kReference;
}

TEST_F(GroundManagerTest, RoadsPassBelowATrainWithoutAGap) {
  auto& train = Object::create("TrainContainer").add<TrainContainer>();
  // Without acceleration the train has its full speed from the first frame.
  train.accelerate = 0;
  write(1, beforeRide());
  write(2, straight(120));
  // For a ride entry, mapID is the number of entries after it that pass below the train and
  // obstacleID is the scheme where the hero gets on. Here one road passes, map 2, and the last
  // entry is where the ride ends.
  roads->mapContentArrList = {
      {.mapContents = {
           {.mapID = 1},
           {.type = MapType::火车专用, .mapID = 1, .obstacleID = 2},
           {.mapID = 2},
           {.mapID = 1},
       }}};
  chain.InitLevelModel(4);
  load();
  walkTo(60);
  train.OnStart({0, 0, 50}, {0, 0, 80});
  std::set<Ref<Ground>> passed;
  for (int frame = 0; frame < 1000; ++frame) {
    step();
    passed.insert(chain.curGround);
    const Ref<Ground>& next = chain.curGround->nextGround;
    // The gap is measured after each frame, so a road that is moved up late or by the wrong length
    // shows at once. The last road has no next one and counts as 0.
    float gap = next ? next->start->position().z - chain.curGround->end->position().z : 0;
    ASSERT_NEAR(gap, 0, 0.001f);
  }
  EXPECT_EQ(passed.size(), 3u);

  chain.TrainModeFinished();
  walkTo(80);
  EXPECT_EQ(shown(), "Road_1_1");
  // The ride counts as an entry of its own, so the fourth entry gives 4.
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Score_Game), 4);
  // The road on show may itself be among those that passed, as roads are used again. The others
  // must have been put away.
  for (const Ref<Ground>& road : passed) EXPECT_TRUE(road == chain.curGround || !road->object().isActive());
}

TEST_F(GroundManagerTest, LeavesOutRoadsThatAreBrokenOrMissing) {
  write(1, straight(120));
  SegmentSequence broken = straight(120);
  broken.chunks.push_back(broken.chunks[0]);
  // A chunk needs at least two waypoints to have a length, and this one keeps a single one.
  broken.chunks[1].waypoints.resize(1);
  write(2, broken);
  content.write("Segments/Road_1_3.bytes", "no road");
  // Map 2 is malformed, 3 cannot be read and 4 has no file. The two entries for map 1 remain and
  // must follow each other directly.
  sequence({1, 2, 3, 4, 1});
  load();
  EXPECT_THAT(logged(), ElementsAre(HasSubstr("Road_1_2: Chunk waypoints length < 2"),
                                    HasSubstr("Road_1_3.bytes: "), HasSubstr("Scene1/Road_1_4 不存在！")));

  EXPECT_EQ(shown(), "Road_1_1");
  EXPECT_TRUE(chain.HasNextRoad());
  chain.ShowNextRoad();
  EXPECT_EQ(shown(), "Road_1_1");
  EXPECT_FALSE(chain.HasNextRoad());
}

TEST_F(GroundManagerTest, ADesignersOwnFolderHasRoadsAsText) {
  SegmentSequence road = straight(200);
  for (TrackWaypoint& waypoint : road.chunks[0].waypoints)
    waypoint.leftSegment = waypoint.rightSegment = {0.1f, 0};
  EnemyFieldData field;
  field.enemyWaves = {{.enemys = {{.enemyID = 7}}}};
  road.obstacles[0].enemyFields = {field};
  content.write("Segments/Road_1_1.xml", RecordText::write(road, SegmentFactory::Instance));
  content.write("Segments/Road_1_2.xml", "<SegmentSequence>\n<chunks lava=\"1\"/>");
  sequence({1, 2});
  load();
  // A road of 200 less 30 at either end leaves 140, the same as for a road in the binary format.
  EXPECT_EQ(chain.EndPoint().z - chain.StartPoint().z, 140);
  auto lines = logged();
  EXPECT_THAT(lines, Contains(HasSubstr("Road_1_2.xml:2")));
  // Enemy 7 is beyond the names of the scene. The 17 is a line of the text that RecordText writes,
  // so it moves when the layout of that text or the fields filled in above change.
  EXPECT_THAT(lines, Contains(HasSubstr("Road_1_1.xml:17: 怪物7不存在")));
}

TEST_F(GroundManagerTest, LeavesOutWhatALevelNamesInVain) {
  Object::create("TrainContainer").add<TrainContainer>();
  write(1, beforeRide());
  write(2, straight(120));
  const MapContent road{.mapID = 1}, passing{.mapID = 2}, missing{.mapID = 7};
  auto ride = [](int pieces, int scheme) {
    return MapContent{.type = MapType::火车专用, .mapID = pieces, .obstacleID = scheme};
  };
  // Each list shrinks to two entries for map 1. A refused ride takes its passing roads with it:
  // road, ride(1, 0), passing, road becomes road, road.
  struct {
    std::vector<MapContent> entries;
    const char* complaint;
  } cases[] = {
      {{road, ride(0, 2), road}, "no road passes"},
      {{road, ride(1, 2), missing, road}, "no road passes"},
      {{road, ride(1, 0), passing, road}, "no scheme 0"},
      {{road, ride(1, 3), passing, road}, "no scheme 3"},
      {{road, ride(1, 1), passing, road}, "no place to get on"},
      {{ride(1, 2), passing, road, road}, "without a road before it"},
      {{road, {.type = MapType::随机, .mapID = 4}, road}, "mapLib has no entry 4"},
  };
  for (const auto& [entries, complaint] : cases) {
    SCOPED_TRACE(complaint);
    roads->mapContentArrList = {{.mapContents = entries}};
    // The list has been replaced, so the choice made from the old one is reset before the level is
    // set up and loaded again.
    roads->ResetMapRandom();
    chain.InitLevelModel(4);
    load();
    EXPECT_THAT(logged(), Contains(HasSubstr(complaint)));
    EXPECT_EQ(shown(), "Road_1_1");
    ASSERT_TRUE(chain.HasNextRoad());
    chain.ShowNextRoad();
    EXPECT_EQ(shown(), "Road_1_1");
    EXPECT_FALSE(chain.HasNextRoad());
  }
}

TEST_F(GroundManagerTest, CountsTheRoadsOfALevel) {
  sequence({1, 2, 1});
  // Repeated maps count each time, and nothing has to be loaded for it.
  EXPECT_EQ(chain.GetMapTotalCount(), 3);
}

}  // namespace
