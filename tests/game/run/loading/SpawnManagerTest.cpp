/*
 * Checks the pool that makes, lends and takes back the objects of a level. Objects are asked for
 * by number, where enemies count from 1 in enemyNames, and a returned object is handed out again.
 * Before a level, the pool makes objects from a preloading list over several frames and then calls
 * back; the tests vary that list, with wrong numbers, huge counts or no list at all.
 */
#include "game/run/loading/SpawnManager.h"

#include "game/run/loading/AssetManager.h"
#include "tests/game/run/RunTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

struct SpawnManagerTest : RunTest {
  SpawnManager& pool = *SpawnManager::instance;

  // Until it calls back. Answers the number of frames.
  int load(const std::string& list) {
    // Every one of these gets a plain object as its file, so that loading finds them. An empty
    // list writes no list file.
    for (const char* name :
         {"prop/weapon1_2", "prop/weapon1_3", "prop/wing_1", "Open_scene/LevelRewardBox_gold",
          "Open_scene/LevelRewardBox_cuprum", "Build/Fx_fengqiang_1", "Open_scene/RoadIndependentCamera",
          "Build/Fir"})
      content.write(std::string(name) + ".xml", "<object name='Thing'/>");
    if (!list.empty())
      content.write("PreloadingData/Level4.xml", "<PreloadingData>" + list + "</PreloadingData>");
    sequence({1});
    bool isLoaded = false;
    pool.Init(Callback<>([&] { isLoaded = true; }));
    int frames = 0;
    // The limit keeps a callback that never comes from hanging the test. A result of 100 means
    // that loading did not finish, which is why others expect less.
    for (; !isLoaded && frames < 100; ++frames) step();
    return frames;
  }
};

TEST_F(SpawnManagerTest, ObjectsAreUsedAgain) {
  Ref<Object> enemy = pool.GetSpawnObject(SpawnType::小怪, 2);
  EXPECT_FALSE(enemy->isActive());
  EXPECT_EQ(enemy->name(), "Two");
  enemy->setActive(true);
  pool.PutbackSpawnObject(enemy);
  // The same enemy is put back twice but may be kept only once. Otherwise both calls below would
  // hand out one object to two users.
  pool.PutbackSpawnObject(enemy);
  EXPECT_FALSE(enemy->isActive());
  EXPECT_EQ(pool.GetSpawnObject(SpawnType::小怪, 2), enemy);
  EXPECT_NE(pool.GetSpawnObject(SpawnType::小怪, 2), enemy);
  pool.PutbackSpawnObject(nullptr);
}

TEST_F(SpawnManagerTest, ACopiedFileThatKeptItsNameIsAnotherEnemy) {
  // The file is Goblin, yet the object in it is called One, like the first enemy. A pool that went
  // by the name of the object would mix up the two.
  content.write("Enemy/Goblin.xml", "<object name='One'><Dummy/></object>");
  pool.enemyNames.push_back("Goblin");
  Ref<Object> one = pool.GetSpawnObject(SpawnType::小怪, 1);
  pool.PutbackSpawnObject(one);
  EXPECT_NE(pool.GetSpawnObject(SpawnType::小怪, 3), one);
  EXPECT_EQ(pool.GetSpawnObject(SpawnType::小怪, 1), one);
}

TEST_F(SpawnManagerTest, WhatDoesNotExistIsNamedOnce) {
  pool.enemyNames.push_back("Ghost");
  for (int wave = 0; wave < 2; ++wave) {
    // 0 and 4 lie outside the list of three names, while 3 is in it but has no file. The second
    // wave asks for the same again and must add nothing to the log.
    for (int number : {0, 4, 3}) EXPECT_FALSE(pool.GetSpawnObject(SpawnType::小怪, number));
    EXPECT_FALSE(pool.GetSpawnObject(9));
  }
  EXPECT_THAT(
      logged(),
      ElementsAre(
          "怪物0不存在 (enemyNames counts from 1 to 3)", "怪物4不存在 (enemyNames counts from 1 to 3)",
          "怪物3不存在 (there is no Enemy/Ghost)", HasSubstr("ID: 9 的障碍物不存在！")));
}

TEST_F(SpawnManagerTest, MakesWhatTheListNamesAndCoins) {
  int frames = load(
      "<buildDataList><PreloadingBuildData buildName='Fir' count='3'/></buildDataList>"
      "<enemyDataList><PreloadingEnemyData enemyID='1' count='2'/></enemyDataList>");
  // The list asks for 3 + 2 = 5 of the 55 objects. One frame passes after the first 50.
  EXPECT_EQ(frames, 2);  // after 50 objects, and at the end
  // The share is last told before the final object, with 54 of 55 made: 0.7 + 0.3 * 54 / 55 is
  // about 0.995.
  EXPECT_NEAR(AssetManager::instance->loadedAssetPercent, 0.7f + 0.3f * 54 / 55, 1e-4f);
  EXPECT_THAT(logged(), IsEmpty());
  EXPECT_TRUE(pool.GetSpawnObject(SpawnType::小怪, 2));  // the list does not name it
}

TEST_F(SpawnManagerTest, AListWithWrongNumbersDoesNotStopTheStart) {
  // Only 1 and 2 are enemies here, so both entries are passed over without a word in the log.
  EXPECT_LT(load("<enemyDataList><PreloadingEnemyData enemyID='0' count='2'/>"
                 "<PreloadingEnemyData enemyID='7' count='2'/></enemyDataList>"),
            100);
  EXPECT_THAT(logged(), IsEmpty()) << "an old list names what no road has any more";
}

TEST_F(SpawnManagerTest, MakesNoMillions) {
  // Both the coins and the copies in the list are cut to 500. At 50 objects a frame, these 1000
  // take about 20 frames, well below the limit.
  pool.CoinNum = 1'000'000'000;
  EXPECT_LT(
      load("<enemyDataList><PreloadingEnemyData enemyID='1' count='2000000000'/></enemyDataList>"), 100);
  EXPECT_THAT(logged(), ElementsAre("Enemy/One asks for 2000000000 copies, and gets 500",
                                    "CoinNum asks for 1000000000 coins, and gets 500"));
}

TEST_F(SpawnManagerTest, WallsStandInsideTheField) {
  GroundManager::instance->fieldWallOffset = 2;
  hero->setPosition({1, 3, 120});
  // The walls stand 2 inside the ends of the field, at 100 + 2 and 180 - 2, and take x and y from
  // the hero.
  pool.ShowFieldWall(100, 180);
  EXPECT_EQ(pool.leftFieldWall->position(), Vec3(1, 3, 102));
  EXPECT_EQ(pool.rightFieldWall->position(), Vec3(1, 3, 178));
  pool.HideFieldWall();
  EXPECT_FALSE(pool.leftFieldWall->isActive());
}

TEST_F(SpawnManagerTest, MakesSomeOfEverythingWithoutAList) {
  load("");
  // Marks whatever the first loading made. If one of them survived the second loading, find would
  // still meet the name.
  for (const Ref<Object>& made : pool.object().children()) made->setName("old");
  bool isLoaded = false;
  pool.LoadSceneObject(1, Callback<>([&] { isLoaded = true; }));
  for (int frames = 0; !isLoaded && frames < 500; ++frames) step();
  ASSERT_TRUE(isLoaded);
  EXPECT_FALSE(pool.object().find("old"));
  int twos = 0;
  for (const Ref<Object>& made : pool.object().children()) twos += made->name() == "Two";
  // Without a list, each enemy is made three times.
  EXPECT_EQ(twos, 3);
}

TEST_F(SpawnManagerTest, TellsToolsWhatALevelNeeds) {
  pool.obstacleLoadInfo = {{3, "1,2", "Fir"}, {4, "5", "Oak"}};
  // The first value is the level, and the other two are joined by a semicolon. An unknown level
  // answers an empty text.
  EXPECT_EQ(pool.GetObstacleLoadInfo(4), "5;Oak");
  EXPECT_EQ(pool.GetObstacleLoadInfo(5), "");
}

}  // namespace
