/*
 * Checks how many objects have to be made before a level begins. Roads are written to files and
 * put in sequence, and Calculate then reads them and answers the largest number needed at the same
 * time. The statistics of enemies add everything up instead.
 */
#include "game/run/loading/PreloadingResources.h"

#include "leveldata/track/MapRandom.h"
#include "tests/game/run/RunTest.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::Pair;

struct PreloadingResourcesTest : RunTest {
  static EnemyContainerData wave(int id, int enemy, int count) {
    EnemyContainerData wave;
    wave.containerID = id;
    wave.enemys.resize(count);
    for (EnemyControlData& one : wave.enemys) one.enemyID = enemy;
    return wave;
  }
  static void addBuilds(SegmentSequence& road, const char* name, int count) {
    for (int i = 0; i < count; ++i) road.builds[0].buildList.push_back({.buildName = name});
  }

  auto builds() {
    return counts(PreloadingResources::Calculate(*roads).buildDataList, &PreloadingBuildData::buildName);
  }
  auto enemies() {
    return counts(PreloadingResources::Calculate(*roads).enemyDataList, &PreloadingEnemyData::enemyID);
  }

 private:
  // Turns a list into a map from name or number to count, so that the tests can compare it in the
  // order of the keys. Of two entries with the same key the later one would win.
  template <class Entry, class Key>
  static std::map<Key, int> counts(const std::vector<Entry>& entries, Key Entry::*key) {
    std::map<Key, int> counts;
    for (const Entry& entry : entries) counts[entry.*key] = entry.count;
    return counts;
  }
};

TEST_F(PreloadingResourcesTest, CountsWhatIsThereAtTheSameTime) {
  SegmentSequence first = straight(120), second = straight(120);
  addBuilds(first, "Fir", 3);
  addBuilds(second, "Fir", 2);
  addBuilds(second, "Hut", 1);
  // Waves by their numbers: 2, 3 and 1 enemies. A second field has its own time.
  first.obstacles[0].enemyFields.resize(2);
  // The waves are listed out of order. Waves 0 and 1 together make 2 + 3 = 5 enemies, more than
  // waves 1 and 2 with 3 + 1 = 4, and more than the 4 of the other field.
  first.obstacles[0].enemyFields[0].enemyWaves = {wave(2, 7, 1), wave(0, 7, 2), wave(1, 7, 3)};
  first.obstacles[0].enemyFields[1].enemyWaves = {wave(0, 7, 4)};
  // Bosses have a table of their own.
  first.obstacles[0].enemyFields[1].enemyWaves.push_back(wave(1, 8, 1));
  // Index 1 is the wave that was just added. Its enemy 8 is a boss and therefore missing from the
  // expected list below.
  first.obstacles[0].enemyFields[1].enemyWaves[1].enemys[0].enemyType = EnemyType::Boss;
  write(1, first);
  write(2, second);
  sequence({1, 2});
  // Two roads in a row share their builds: Fir needs the larger of 3 and 2, not the sum.
  EXPECT_THAT(builds(), ElementsAre(Pair("Fir", 3), Pair("Hut", 1)));
  EXPECT_THAT(enemies(), ElementsAre(Pair(7, 5)));

  // Empties the log, so that only the line of the statistics is compared. It has 2 + 3 + 1 + 4 =
  // 10 of enemy 7 and one boss, 11 in all.
  logged();
  PreloadingResources::StatisticsEnemyCount(*roads);
  EXPECT_THAT(logged(), ElementsAre(testing::EndsWith(": 7_10|8_1|总计: 11")))
      << "here each counts, and none twice";
}

TEST_F(PreloadingResourcesTest, UnderATrainTwoRoadsAreSeenAtOnce) {
  SegmentSequence road = straight(120);
  addBuilds(road, "Fir", 2);
  write(1, road);
  sequence({1});
  auto& pieces = roads->mapContentArrList[0].mapContents;
  // The piece for the train stands between two ordinary ones. Its road is seen together with
  // another, so 2 + 2 Fir are needed.
  pieces.push_back({.type = MapType::火车专用, .mapID = 1, .obstacleID = 1});
  pieces.push_back({.mapID = 1});
  EXPECT_THAT(builds(), ElementsAre(Pair("Fir", 4)));

  // Now the piece for the train comes first, with no road before it, and the calculation refuses
  // the level.
  std::swap(pieces[0], pieces[1]);
  EXPECT_THROW(builds(), std::runtime_error);
}

TEST_F(PreloadingResourcesTest, TheListLiesBesideItsLevel) {
  content.write("Levels/Level99.xml", "<object/>");
  // An empty result is written as well. It goes to PreloadingData, next to the folder Levels.
  PreloadingResources::ExportXML({}, "Level99");
  EXPECT_TRUE(std::filesystem::exists(content.path() / "PreloadingData/Level99.xml"));
}

}  // namespace
