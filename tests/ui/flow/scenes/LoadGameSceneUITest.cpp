/*
 * Drives the loading panel through the facade and reads its texts. The tip follows from the level
 * in the game data, and the bar from the load's progress or, while that stands still, from the
 * time.
 */
#include "ui/flow/scenes/LoadGameSceneUI.h"

#include "tests/ui/flow/FlowTest.h"

namespace {

struct LoadGameSceneUITest : FlowTest {
  static std::string percent() { return text("LoadGameScenePanel/Progress/Percent"); }
  LoadGameSceneUI& panel() { return *LoadGameSceneUI::instance; }
};

TEST_F(LoadGameSceneUITest, EachLevelHasItsTip) {
  LoadGameSceneUI::Show();
  panel().m_stringTips = {"0", "1", "2", "3", "4"};
  auto tipOf = [&](int level) {
    GameDataManager::setVal(G_DataType::Game_Level, level);
    LoadGameSceneUI::Show();
    return text("LoadGameScenePanel/Plate/m_target");
  };
  EXPECT_EQ(tipOf(1), "0");
  EXPECT_EQ(tipOf(7), "1");
  EXPECT_EQ(tipOf(-1), "0") << "after an endless run";
  panel().m_stringTips.clear();
  EXPECT_EQ(tipOf(7), "");
}

TEST_F(LoadGameSceneUITest, TheBarMovesWithTheLoadAndWithoutIt) {
  facade().GoToLevelModelScene();
  step(10);
  game->loaded = 0.9f;
  step();
  // 0.9 of the load times 0.95 is 85.5%, shown as 86%.
  EXPECT_EQ(percent(), "86%") << "a twentieth is left for what follows the load";
  game->loaded = 0;
  stepFor(8);
  // With the load back at 0 the passing time moves the bar, which may therefore show less than
  // before.
  EXPECT_EQ(percent(), "41%");
  stepFor(20);
  EXPECT_EQ(percent(), "80%");
  game->loaded = 1;
  step();
  EXPECT_EQ(percent(), "95%");
}

}  // namespace
