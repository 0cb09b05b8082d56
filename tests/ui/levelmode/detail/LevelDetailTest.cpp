/*
 * Builds a level's panel by hand from the parts that these checks touch, then reads its line about
 * the next gift, swaps its model and starts levels from it.
 */
#include "tests/ui/flow/FlowTest.h"
#include "ui/levelmode/detail/UI_ModelLevelShowPanel.h"
#include "ui/levelmode/rewards/ModelLevelReward.h"

namespace {

using LevelDetailTest = FlowTest;

TEST_F(LevelDetailTest, TellsOfTheNextGiftAndStartsAllLevelsButThatOfOthers) {
  auto& panel = Object::create("panel", *UIManager::instance->UIRoot).add<UI_ModelLevelShowPanel>();
  panel.m_textTargetReward = Object::create("text", panel.object()).add<Text>();
  panel.m_modelParent = panel.object();
  panel.m_stringGet = "had {0}", panel.m_stringGetNot = "take {0}",
  panel.m_stringLevelGetNot = "wait for {0}";
  // The current level is set along with the panel's, since a start below depends on it too.
  auto line = [&](int level) {
    ModelLevelManager::instance->CurLevelID = level;
    panel.init(level);
    panel.RefreshLevelReward();
    return panel.m_textTargetReward->text();
  };
  // Gifts wait at certain levels: from 4 the next is at 6, and at 6 it can be taken until
  // getReward() has run.
  EXPECT_EQ(line(4), "wait for 6");
  EXPECT_EQ(line(6), "take 6");
  ModelLevelRewardManage::instance->getRewardByLevel(6)->getReward();
  EXPECT_EQ(line(6), "had 6");

  Ref<Object> before = Object::create("model"), after = Object::create("model");
  panel.SetModelInfo(before, {.size = 2}, panel.object());
  panel.SetModelInfo(after, {.size = 2}, panel.object());
  EXPECT_TRUE(before->isLeaving()) << "one at a time";
  EXPECT_EQ(after->localScale(), Vec3(2));

  EXPECT_EQ(line(-1), "wait for 3");
  // Level -1 is not started from here, while level 4 changes the scene and is stored as the game's
  // level.
  panel.setGameDataToGame();
  EXPECT_FALSE(facade().isChanging());
  EXPECT_EQ(line(4), "wait for 6");
  panel.setGameDataToGame();
  EXPECT_TRUE(facade().isChanging());
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Game_Level), 4);
}

}  // namespace
