#include "ui/gear/companions/UICompanion.h"

#include "core/items/ItemManager.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/companions/CompanionManager.h"
#include "ui/shell/dialogs/UIUniversalView.h"

namespace {

struct UICompanionTest : FlowTest {
  UICompanionTest() {
    give(0);
    give(1);
    CompanionManager::instance->setCurrentItemID(item(0));
    UICompanion::Show(Callback<>([this] { ++starts; }));
    step();
  }
  static CompanionManager& companions() { return *CompanionManager::instance; }
  static std::shared_ptr<CompanionConfig> companion(int i) { return companions().getCompanionByIndex(i + 1); }
  static int item(int i) { return companion(i)->itemID; }
  static void give(int i) { ItemManager::instance->AddItem(item(i), 1); }
  static std::vector<int> carried() { return companions().getCurrentItemIDs(); }
  static UICompanion& panel() { return *UICompanion::instance; }

  int starts = 0;
};

TEST_F(UICompanionTest, AnEmptyPlaceIsFilledAndAFullOneIsEmptied) {
  panel().OnClickCompanion1();
  EXPECT_TRUE(widget("UICompanion/Choosing"));
  panel().ChooseCompanion(companion(0));
  EXPECT_TRUE(widget("UICompanion/Choosing")) << "he goes along already";
  panel().ChooseCompanion(companion(1));
  EXPECT_FALSE(widget("UICompanion/Choosing"));
  EXPECT_EQ(carried(), (std::vector{item(0), item(1), -1}));

  panel().OnClickCompanion0();
  UIUniversalView::instance->OnClose();
  EXPECT_EQ(carried()[0], item(0));
  panel().OnClickCompanion0();
  UIUniversalView::instance->OnClickOK();
  EXPECT_EQ(carried(), (std::vector{item(1), -1, -1}));
}

TEST_F(UICompanionTest, SomebodyBoughtForAPlaceTakesIt) {
  ItemManager::instance->AddItem(ItemID::Coin, 1000000);
  ItemManager::instance->AddItem(ItemID::Diamond, 100000);
  panel().OnClickCompanion1();
  panel().ChooseCompanion(companion(2));
  EXPECT_FALSE(companion(2)->isGet());
  UIUniversalView::instance->OnClickOK();
  EXPECT_TRUE(companion(2)->isGet());
  EXPECT_EQ(carried()[1], item(2));
}

TEST_F(UICompanionTest, TheStartClosesThePanelAndStartsOnce) {
  panel().OnClickCompanion1();
  panel().OnClose();
  EXPECT_EQ(UIManager::instance->nameOf(*UIManager::instance->GetTopPanel(0)), "UICompanion")
      << "only the choice is closed";
  panel().OnClickCompanion1();
  panel().OnClickStartGame();
  EXPECT_EQ(starts, 1);
  panel().OnClickStartGame();
  EXPECT_EQ(starts, 1);
}

}  // namespace
