/*
 * Clicks through the panel in which a player picks the companions who go along, by calling its
 * handlers directly and reading the widgets and the carried ids afterwards. The fixture gives two
 * companions, puts the first in the first place and opens the panel with a callback that counts
 * starts. From there the tests fill and empty places, buy companions with coins or money, and
 * start the game. Dialogs opened by a click must be answered before the effect can be checked.
 */
#include "ui/gear/companions/UICompanion.h"

#include "core/items/ItemManager.h"
#include "services/prices/PayConfigManager.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/companions/CompanionManager.h"
#include "ui/gear/companions/UICompanionUpgrade.h"
#include "ui/shell/dialogs/UIQuickToBuyView.h"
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
  // The tests count companions from 0, the manager from 1.
  static std::shared_ptr<CompanionConfig> companion(int i) { return companions().getCompanionByIndex(i + 1); }
  static int item(int i) { return companion(i)->itemID; }
  static void give(int i) { ItemManager::instance->AddItem(item(i), 1); }
  // There is one id for each of the three places, and -1 stands for an empty one.
  static std::vector<int> carried() { return companions().getCurrentItemIDs(); }
  static UICompanion& panel() { return *UICompanion::instance; }

  int starts = 0;
};

TEST_F(UICompanionTest, AnEmptyPlaceIsFilledAndAFullOneIsEmptied) {
  // The handlers count places from 0 and the widgets from 1, so Place2 belongs to
  // OnClickCompanion1.
  auto isGrey = [] { return widget("UICompanion/Places/Place2")->get<Button>()->isGrey(); };
  panel().OnClickCompanion1();
  EXPECT_TRUE(widget("UICompanion/Choosing"));
  EXPECT_TRUE(isGrey()) << "he chooses already";
  panel().ChooseCompanion(companion(0));
  EXPECT_TRUE(widget("UICompanion/Choosing")) << "he goes along already";
  panel().ChooseCompanion(companion(1));
  EXPECT_FALSE(widget("UICompanion/Choosing"));
  EXPECT_FALSE(isGrey());
  EXPECT_EQ(carried(), (std::vector{item(0), item(1), -1}));

  // A full place asks first. Closing the question changes nothing, while OK removes the companion
  // and moves the next one up, so no gap is left in front.
  panel().OnClickCompanion0();
  UIUniversalView::instance->OnClose();
  EXPECT_EQ(carried()[0], item(0));
  panel().OnClickCompanion0();
  UIUniversalView::instance->OnClickOK();
  EXPECT_EQ(carried(), (std::vector{item(1), -1, -1}));
}

TEST_F(UICompanionTest, SomebodyBoughtForAPlaceTakesIt) {
  // With enough coins the offer to buy for coins appears, and nothing is owned until OK is clicked
  // there.
  ItemManager::instance->AddItem(ItemID::Coin, 1000000);
  ItemManager::instance->AddItem(ItemID::Diamond, 100000);
  panel().OnClickCompanion1();
  panel().ChooseCompanion(companion(2));
  EXPECT_FALSE(companion(2)->isGet());
  auto price = PayConfigManager::instance->getPayConfig(companion(2)->getPayConfigIDUnlock());
  EXPECT_THAT(text("UIQuickToBuyView/Plate/Item/m_labelInfoItem"),
              testing::EndsWith("花费" + toText(price->priceInCoin) + "金币"));
  UIQuickToBuyView::instance->OnClickOK();
  EXPECT_TRUE(companion(2)->isGet());
  EXPECT_EQ(carried()[1], item(2));
}

TEST_F(UICompanionTest, WhoHasToPayMoneyIsAskedOnce) {
  // Taking away exactly what he has leaves 0 coins, so the purchase goes straight to payment.
  ItemManager::instance->AddItem(ItemID::Coin, -count(ItemID::Coin));
  panel().OnClickCompanion1();
  panel().ChooseCompanion(companion(2));
  step();
  EXPECT_FALSE(widget(UIQuickToBuyView::Name));
  payBy("支付");
  EXPECT_EQ(carried()[1], item(2));

  ItemManager::instance->AddItem(ItemID::Coin, -count(ItemID::Coin));
  panel().OnClickCompanion2();
  panel().ChooseCompanion(companion(3));
  agreeToPay();
  // The game starts while the payment is still open. The companion is then owned, but the place he
  // was bought for stays empty and no upgrade panel opens.
  panel().OnClickStartGame();
  choose("支付");
  EXPECT_TRUE(companion(3)->isGet());
  EXPECT_EQ(carried()[2], -1) << "he has gone on without him";
  EXPECT_FALSE(widget("UICompanionUpgrade"));
}

TEST_F(UICompanionTest, AnOfferShowsTheBonusesOfTheNextLevelAndSaysSo) {
  // The text must be the same whether the companion is owned or not. The order matters, as the
  // second pass gives him and nothing takes him back.
  for (bool isOwned : {false, true}) {
    if (isOwned) give(2);
    UICompanionUpgrade::Show(companion(2), false, {}, false);
    step();
    EXPECT_EQ(
        widget("UICompanionUpgrade")->get<UICompanionUpgrade>()->m_listPropertyUpgrade[1]->text(), "+30");
    EXPECT_TRUE(widget("UICompanionUpgrade/Plate/Bonuses/First/Heading"));
  }
}

TEST_F(UICompanionTest, TheStartClosesThePanelAndStartsOnce) {
  panel().OnClickCompanion1();
  panel().OnClose();
  EXPECT_EQ(UIManager::instance->nameOf(*UIManager::instance->GetTopPanel(0)), "UICompanion")
      << "only the choice is closed";
  panel().OnClickCompanion1();
  panel().OnClickStartGame();
  EXPECT_EQ(starts, 1);
  // A second click after the panel has closed must not call the callback again.
  panel().OnClickStartGame();
  EXPECT_EQ(starts, 1);
}

}  // namespace
