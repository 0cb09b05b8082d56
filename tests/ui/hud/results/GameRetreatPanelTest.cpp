/*
 * Checks what leaving a run costs and where closing the panel leads. The fixture puts a
 * LeavingGame behind the HUD, which notes the retreat, and opens the panel over a shown run.
 * Payment comes at once and the retreat about a second later, so tests step over that gap.
 */
#include "ui/hud/results/GameRetreatPanel.h"

#include "tests/ui/hud/HudTest.h"

namespace {

constexpr const char* kLeave = "GameRetreatPanel/m_objectCenter/m_buttonRetreat";
constexpr const char* kClose = "GameRetreatPanel/m_objectCenter/Close";

struct LeavingGame : NotingGame {
  float getCurNum() override { return 1; }
  void OnClickRetreat() override { Journal::note("left the road"); }
};

struct GameRetreatPanelTest : HudTest {
  GameRetreatPanelTest() {
    facade().SetUIInterface(std::make_shared<LeavingGame>());
    GameRunUI::Show();
    GameRetreatPanel::Show();
    stepFor(0.4f);
  }
};

TEST_F(GameRetreatPanelTest, LeavingHasAPrice) {
  ItemManager::instance->AddItem(ItemID::Diamond, 15);
  int diamonds = count(ItemID::Diamond);
  tap(kLeave);
  EXPECT_EQ(count(ItemID::Diamond), diamonds - 10);
  EXPECT_FALSE(widget(kLeave)) << "he pays once";
  // Between payment and retreat back must not close the panel, or he would have paid 10 diamonds
  // for nothing.
  press(kBack);
  EXPECT_TRUE(widget("GameRetreatPanel")) << "the way is paid";
  stepFor(1.1f);
  EXPECT_THAT(Journal::take(), testing::ElementsAre("left the road"));
  EXPECT_FALSE(widget("GameRetreatPanel"));
}

TEST_F(GameRetreatPanelTest, AVipLeavesEachLevelOnceForNothing) {
  ItemManager::instance->AddItem(ItemID::VIP, 1);
  ItemManager::instance->AddItem(ItemID::Diamond, 100);
  int diamonds = count(ItemID::Diamond);
  auto leave = [](int level) {
    GameDataManager::setVal(G_DataType::Game_Level, level);
    GameRetreatPanel::Show();
    stepFor(0.4f);
    tap(kLeave);
    stepFor(1.1f);
    return count(ItemID::Diamond);
  };
  // The free leave is kept for each level: the first on 4 costs nothing, the second 10, and the
  // first on 5 nothing again, so the total stays at 10.
  EXPECT_EQ(leave(4), diamonds);
  EXPECT_EQ(leave(4), diamonds - 10);
  EXPECT_EQ(leave(5), diamonds - 10);
}

TEST_F(GameRetreatPanelTest, WhoClosesItTakesTheResultOfHisKindOfRun) {
  tap(kClose);
  EXPECT_TRUE(widget("UIGameResultFailure"));
  EXPECT_FALSE(widget("GameRunPanel"));

  // Level -1 is the fishing contest, which ends in its own result panel; back must lead there just
  // as the close button does.
  GameDataManager::setVal(G_DataType::Game_Level, -1);
  GameRetreatPanel::Show();
  stepFor(0.4f);
  press(kBack);
  EXPECT_TRUE(widget("GameOverPanel"));
}

}  // namespace
