/*
 * Ends levels with a chosen health and checks the stars, rewards and progress that follow, then
 * how rows of the table are read, updated and refused. Progress is kept as items: the count of
 * 1150 is the highest level won on the map, 240 is the stamina and 803 the VIP level. The fixture
 * writes its own table before Initialize() reads it, so the numbers in the tests come from there.
 */
#include "ui/levelmode/levels/ModelLevelManager.h"

#include "core/data/GameDataManager.h"
#include "tests/support/StoreTest.h"
#include "ui/levelmode/levels/LevelStart.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"

namespace {

using testing::ElementsAre;

struct ModelLevelManagerTest : StoreTest {
  ModelLevelManagerTest() : StoreTest({1, 2, 240, 803, 1150}) {
    std::string rows;
    // Levels 1 to 5 are on the map; the other three have rows but do not count among the levels.
    for (int level : {1, 2, 3, 4, 5, -1, 501, 502})
      rows += fmt::format(
          R"(<ModelLevelMessage levelID="{}" Unit="{{0}} 个" targetDescription="打倒 X 个" Star_Condition_Str="10#20#30"
             Star_Reward_Str="2_10#2_20#1_1" VIP_Reward_Str="2_5#2_6"/>)",
          level);
    content.write(
        "data/ModelLevelData.xml", "<ArrayOfModelLevelMessage>" + rows + "</ArrayOfModelLevelMessage>");
    levels.Initialize();
  }

  // With a maximum of 100 the health is also its percentage.
  GameOverMessage finish(int level, int health, bool hasWon = true) {
    GameDataManager::setVal(G_DataType::Health_Max, 100);
    GameDataManager::setVal(G_DataType::Health, health);
    levels.CurLevelID = level;
    return levels.gameOverAndGetReward(0, hasWon, true);
  }

  // Set up before the constructor's body runs, which already uses it.
  ModelLevelManager& levels = Object::create("levels").add<ModelLevelManager>();
};

TEST_F(ModelLevelManagerTest, StarsComeFromTheHealthThatIsLeft) {
  // Both sides of each border: 1 to 29 gives one star, 30 to 50 two, from 51 three, and 0 none.
  const std::pair<int, int> cases[] = {{0, 0}, {1, 1}, {29, 1}, {30, 2}, {50, 2}, {51, 3}, {100, 3}};
  for (auto [health, stars] : cases) EXPECT_EQ(finish(501, health).starNumber, stars) << health;
}

TEST_F(ModelLevelManagerTest, TheLastLevelThatHasRoadsComesAgain) {
  for (int level = 1; level <= 4; ++level)
    content.write(fmt::format("Levels/Level{}.xml", level), "<object/>");
  // Level 5 has a row but no file of roads, so winning level 4 leads to 4 again.
  for (int next : {1, 2, 3, 4, 4}) {
    EXPECT_EQ(LevelStart::next(), next);
    finish(next, 100);
  }
}

TEST_F(ModelLevelManagerTest, VictoryOpensTheNextLevelAndGivesEachStarsRewardOnce) {
  // A health of 40 gives two stars, which pay 10 + 20 coins. The best number in the message is the
  // one from before this run, hence 0 here and 2 after the next.
  GameOverMessage first = finish(1, 40);
  EXPECT_EQ(first.bestStarNum, 0);
  EXPECT_EQ(count(1150), 1);
  EXPECT_EQ(count(2), 30);
  EXPECT_EQ(finish(1, 100).bestStarNum, 2);
  EXPECT_EQ(count(2), 30);
  EXPECT_EQ(count(1), 1) << "only the third star was new";
  finish(1, 20);
  EXPECT_EQ(levels.getLevelStarNumer(1), 3) << "a worse run takes nothing away";
  EXPECT_EQ(count(2), 30);

  finish(3, 100, false);
  EXPECT_EQ(count(1150), 1) << "lost";
  // Level 2 was never played, but winning 3 raises the count from 1 to 3 and opens it as well. It
  // adds no stars: 3 from level 1 and 3 from level 3 make 6.
  finish(3, 100);
  EXPECT_EQ(levels.getModelLevelMessage(2)->mStatue(), LevelStatue::Open) << "all up to the highest one";
  EXPECT_EQ(levels.getAllStarNumbers(), 6);
  int coins = count(2);
  // Two stars pay 30 each time, so two runs bring 60.
  for (int i = 0; i < 2; ++i) finish(502, 40);
  EXPECT_EQ(count(1150), 3) << "it is not on the map";
  EXPECT_EQ(count(2), coins + 60) << "but it pays what it shows, each time";
}

TEST_F(ModelLevelManagerTest, LevelsDescribeTheirTargets) {
  auto level = levels.getModelLevelMessage(1);
  EXPECT_THAT(level->getTargetsDescription(), ElementsAre("10 个", "20 个", "30 个"));
  EXPECT_EQ(level->getTargetDescription(0), "打倒 10 个");
  EXPECT_EQ(level->getTargetDescription(1), "打倒 20 个");
  // A place beyond the last target gives the last one, and so does a VIP level beyond the last
  // reward.
  EXPECT_EQ(level->getTargetDescription(5), "打倒 30 个");
  EXPECT_EQ(level->getVIPRewardByVIPLevel(7).at(0)->Count(), 6);
  EXPECT_TRUE(level->getVIPRewardByVIPLevel(0).empty());
  EXPECT_EQ(levels.getLevelCount(), 5);
}

TEST_F(ModelLevelManagerTest, UpdateChangesTheRowsThatPanelsHold) {
  // Taken before the update: the row must be changed in place, since a panel would go on holding
  // this one.
  auto held = levels.getModelLevelMessage(2);
  content.write("data/ModelLevelData.xml", R"(<ArrayOfModelLevelMessage>
    <ModelLevelMessage levelID="2" Star_Condition_Str="1#2#3" Star_Reward_Str="2_10#2_20#1_1"/>
    <ModelLevelMessage levelID="3" Star_Condition_Str="1#2#3" Star_Reward_Str="2_10"/></ArrayOfModelLevelMessage>)");
  FileUtil::ReloadConfig("ModelLevelData");
  EXPECT_THAT(held->getStarCondition(), ElementsAre(1, 2, 3));
  // Three conditions need three rewards. The row for level 3 has one, so it is logged and the old
  // values stay.
  EXPECT_THAT(logged(), ElementsAre(testing::HasSubstr("3 star conditions and 1 rewards")));
  EXPECT_THAT(levels.getModelLevelMessage(3)->getStarCondition(), ElementsAre(10, 20, 30))
      << "the broken row is refused";
}

TEST_F(ModelLevelManagerTest, PointsGiveStarsTheirWay) {
  ModelLevelMessage level;
  const struct {
    const char* thresholds;
    std::vector<int> starsFor;  // 0, 5, 10, 15, 25 and 99 points
    // The smallest threshold, whichever way the list runs.
    int finish;
  } kCases[] = {{"10#20#30", {0, 0, 1, 1, 2, 3}, 10},
                {"30#20#10", {0, 3, 3, 2, 1, 0}, 10},
                {"10", {0, 0, 1, 1, 1, 1}, 10}};
  for (const auto& one : kCases) {
    level.Star_Condition.setText(one.thresholds);
    std::vector<int> stars;
    for (int points : {0, 5, 10, 15, 25, 99}) stars.push_back(level.getResultStarNum(points));
    EXPECT_EQ(stars, one.starsFor) << one.thresholds;
    EXPECT_EQ(level.getFinishGameNumber(), one.finish) << one.thresholds;
  }
}

TEST_F(ModelLevelManagerTest, ListsInARowKeepWhatCanBeRead) {
  ModelLevelMessage level;
  // The part that is no number is logged and left out, and those around it are kept.
  level.companionIDs.setText("3_x_5");
  // Item, count and probability, in this order.
  level.dropItem = "2_50_30#1_1_5";
  level.analyzeData();
  EXPECT_THAT(logged(), ElementsAre(testing::HasSubstr("companionIDs :初始化失败")));
  EXPECT_THAT(level.getSkillIDs(), ElementsAre(3, 5));
  ASSERT_EQ(level.getDropItemIDs().size(), 2u);
  EXPECT_EQ(level.getDropItemIDs()[0].item->Count(), 50);
  EXPECT_EQ(level.getDropItemIDs()[0].probality, 30);
  // Without its third part a drop is not skipped like the bad number above: reading it throws.
  level.dropItem = "2_50";
  EXPECT_THROW(level.analyzeData(), std::exception);
}

TEST_F(ModelLevelManagerTest, EntryNeedsTheLevelBeforeAndStamina) {
  levels.CurLevelID = 2;
  EXPECT_EQ(levels.CheckCanGame(true), EnterGameResult::Last_Level_Not_Complete);
  give(1150, 1);
  // With true the entry also takes the stamina; with false it is a mere question.
  EXPECT_EQ(levels.CheckCanGame(true), EnterGameResult::Success);
  EXPECT_EQ(levels.getPhysicalNumber(), 92);
  EXPECT_EQ(levels.CheckCanGame(false), EnterGameResult::Success);
  EXPECT_EQ(levels.getPhysicalNumber(), 92) << "it was only asked";
  // Leaves 2 of the 92, too few for another entry.
  give(240, -90);
  EXPECT_EQ(levels.CheckCanGame(true), EnterGameResult::Lock_Physical);
}

TEST_F(ModelLevelManagerTest, ARecordOfAChallengeIsAText) {
  // Level, whether it is open, stars and best result; ToString() has to give back the same text.
  ModelLevelCompleteMessage record("4,1,3,1200");
  EXPECT_EQ(record.ToString(), "4,1,3,1200");
  EXPECT_EQ(record.showMessage(), "关卡ID：4\t是否开启：True\t已获得星星数：3\t最好成绩：1200");
  ModelLevelCompleteManager& progress = *ModelLevelCompleteManager::instance;
  progress.completeMessages = {record, ModelLevelCompleteMessage("5,0,0,0")};
  // The records are for levels 4 and 5, so this is not the number of a level.
  EXPECT_EQ(progress.NextChallengeLevel(), 1);
}

TEST_F(ModelLevelManagerTest, VipsGetMore) {
  levels.CurLevelID = 1;
  levels.getVIPModelLevelReward();
  EXPECT_EQ(count(2), 0);
  // VIP level 2 takes the second reward of the row, 6 coins; without a level nothing was given.
  give(803, 2);
  levels.getVIPModelLevelReward();
  EXPECT_EQ(count(2), 6);
}

}  // namespace
