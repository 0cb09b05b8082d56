#include "ui/levelmode/levels/ModelLevelManager.h"

#include "core/data/GameDataManager.h"
#include "tests/support/StoreTest.h"

namespace {

using testing::ElementsAre;

struct ModelLevelManagerTest : StoreTest {
  ModelLevelManagerTest() : StoreTest({1, 2, 240, 803, 1150}) {
    std::string rows;
    for (int level : {1, 2, 3, 4, 5, -1, 501, 502})
      rows += fmt::format(
          R"(<ModelLevelMessage levelID="{}" Unit="{{0}} 个" targetDescription="打倒 X 个" Star_Condition_Str="10#20#30"
             Star_Reward_Str="2_10#2_20#1_1" VIP_Reward_Str="2_5#2_6"/>)",
          level);
    content.write(
        "data/ModelLevelData.xml", "<ArrayOfModelLevelMessage>" + rows + "</ArrayOfModelLevelMessage>");
    levels.Initialize();
  }

  GameOverMessage finish(int level, int health, bool hasWon = true) {
    GameDataManager::setVal(G_DataType::Health_Max, 100);
    GameDataManager::setVal(G_DataType::Health, health);
    levels.CurLevelID = level;
    return levels.gameOverAndGetReward(0, hasWon, true);
  }

  ModelLevelManager& levels = Object::create("levels").add<ModelLevelManager>();
};

TEST_F(ModelLevelManagerTest, StarsComeFromTheHealthThatIsLeft) {
  const std::pair<int, int> cases[] = {{0, 0}, {1, 1}, {29, 1}, {30, 2}, {50, 2}, {51, 3}, {100, 3}};
  for (auto [health, stars] : cases) EXPECT_EQ(finish(501, health).starNumber, stars) << health;
}

TEST_F(ModelLevelManagerTest, VictoryOpensTheNextLevelAndGivesEachStarsRewardOnce) {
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
  finish(3, 100);
  EXPECT_EQ(levels.getModelLevelMessage(2)->mStatue(), LevelStatue::Open) << "all up to the highest one";
  EXPECT_EQ(levels.getAllStarNumbers(), 6);
  finish(501, 100);
  EXPECT_EQ(count(1150), 3) << "it is not on the map";
}

TEST_F(ModelLevelManagerTest, LevelsDescribeTheirTargets) {
  auto level = levels.getModelLevelMessage(1);
  EXPECT_THAT(level->getTargetsDescription(), ElementsAre("10 个", "20 个", "30 个"));
  EXPECT_EQ(level->getTargetDescription(0), "打倒 10 个");
  EXPECT_EQ(level->getTargetDescription(1), "打倒 20 个");
  EXPECT_EQ(level->getTargetDescription(5), "打倒 30 个");
  EXPECT_EQ(level->getVIPRewardByVIPLevel(7).at(0)->Count(), 6);
  EXPECT_TRUE(level->getVIPRewardByVIPLevel(0).empty());
  EXPECT_EQ(levels.getLevelCount(), 5);
}

TEST_F(ModelLevelManagerTest, UpdateChangesTheRowsThatPanelsHold) {
  auto held = levels.getModelLevelMessage(2);
  content.write("data/ModelLevelData.xml", R"(<ArrayOfModelLevelMessage>
    <ModelLevelMessage levelID="2" Star_Condition_Str="1#2#3" Star_Reward_Str="2_10#2_20#1_1"/>
    <ModelLevelMessage levelID="3" Star_Condition_Str="1#2#3" Star_Reward_Str="2_10"/></ArrayOfModelLevelMessage>)");
  FileUtil::ReloadConfig("ModelLevelData");
  EXPECT_THAT(held->getStarCondition(), ElementsAre(1, 2, 3));
  EXPECT_THAT(logged(), ElementsAre(testing::HasSubstr("3 star conditions and 1 rewards")));
  EXPECT_THAT(levels.getModelLevelMessage(3)->getStarCondition(), ElementsAre(10, 20, 30))
      << "the broken row is refused";
}

}  // namespace
