/*
 * Drives the companion panel by its pages, its carry button and its three places, and compares the
 * result with the ids that CompanionManager keeps. Page n shows item kFirst + n - 1, so a test
 * picks a companion by turning to his page. The ids are read from the manager and not from the
 * panel, so a press counts only when it has reached the shared state.
 */
#include "ui/gear/companions/UICompanionMain.h"

#include "engine/ui/Button.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/companions/CompanionManager.h"
#include "ui/gear/panels/Pager.h"

namespace {

constexpr int kFirst = 1400;
const std::string kPanel = "UICompanionMain/";

struct UICompanionMainTest : FlowTest {
  void own(int count) {
    for (int i = 0; i < count; ++i) ItemManager::instance->AddItem(kFirst + i, 1);
  }
  // Shows the panel and turns it to the given page. It can be called again while the panel is
  // open, which the tests use to change pages.
  UICompanionMain& open(int page) {
    UICompanionMain::Show();
    step();
    Ref<Object> panel = UIManager::instance->GetPanel(UICompanionMain::Name);
    panel->get<Pager>()->turnTo(page);
    return *panel->get<UICompanionMain>();
  }
  static std::vector<int> carried() { return CompanionManager::instance->getCurrentItemIDs(); }
};

using Items = std::vector<int>;

TEST_F(UICompanionMainTest, TheCarryButtonTakesHimAlongOrSendsHimHome) {
  own(4);
  open(1);
  for (int page = 1; page <= 4; ++page) {
    open(page);
    tap(kPanel + "Carry");
  }
  EXPECT_EQ(carried(), (Items{kFirst, kFirst + 1, kFirst + 3})) << "the last one makes room";
  open(1);
  // The first companion is along already, so the same button now sends him home and the other two
  // move forward.
  tap(kPanel + "Carry");
  EXPECT_EQ(carried(), (Items{kFirst + 1, kFirst + 3, -1}));
}

TEST_F(UICompanionMainTest, OnlyWhomThePlayerHasGoesAlong) {
  own(1);
  UICompanionMain& panel = open(2);
  // Calls the handler directly, because the button is hidden for a companion who is not owned. The
  // handler must refuse him by itself.
  panel.RefreshCompanionBattle();
  EXPECT_FALSE(widget(kPanel + "Carry"));
  EXPECT_EQ(carried(), (Items{-1, -1, -1}));
  open(1).RefreshCompanionBattle();
  EXPECT_EQ(carried(), (Items{kFirst, -1, -1}));
}

TEST_F(UICompanionMainTest, AnEmptyPlaceAsksToBuyWhoIsShown) {
  ItemManager::instance->AddItem(ItemID::Coin, 90000);
  open(2);
  tap(kPanel + "Places/Place1");
  EXPECT_EQ(carried(), (Items{-1, -1, -1}));
  // Agreeing to the purchase also takes the new companion along. He lands in the first free place,
  // although Place1 was tapped, since places fill from the front.
  tap("UIQuickToBuyView/Plate/m_buttonOK");
  EXPECT_EQ(carried(), (Items{kFirst + 1, -1, -1}));
  EXPECT_FALSE(widget("UIQuickToBuyView"));
  auto isGrey = [](int place) {
    return widget(kPanel + fmt::format("Places/Place{}", place))->get<Button>()->isGrey();
  };
  EXPECT_TRUE(isGrey(1)) << "he goes along already";
  open(1);
  EXPECT_FALSE(isGrey(1));
  // Place0 holds the second companion while page 1 shows the first. The tap must turn the card to
  // the second.
  tap(kPanel + "Places/Place0");
  EXPECT_EQ(text(kPanel + "Info/Card/m_labelName"), "卖糖人") << "a filled place shows who is there";
}

}  // namespace
