/*
 * Trades fish for coins at prices that are drawn from a table and drawn anew when an hour of wall
 * clock time has passed, also across a restart. The fixture writes a table of two fish and sets
 * the player to exactly 100 coins, so the sums in the tests can be worked out by hand. Tests of
 * the price move the wall clock and then step or open a panel, which is when the new draw takes
 * place. The rest covers purchases that wait for coins, the list of catches and the fish of a
 * contest.
 */
#include "engine/base/Clock.h"
#include "engine/ui/Image.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/events/fish/FishManager.h"
#include "ui/events/fish/UIFish.h"
#include "ui/events/fish/UIFishBuySell.h"
#include "ui/events/fish/UIFishReward.h"

namespace {

struct FishMarketTest : FlowTest {
  FishMarketTest() {
    // The upper price is never drawn, so 7 to 8 is 7 every time and 50 to 56 gives 50 to 55. Equal
    // bounds make the weight certain too.
    content.write("data/FishAttr.xml", R"(<ArrayOfFishConfig>
      <FishConfig itemID="1200" fishID="1" priceMin="7" priceMax="8" coinNumber="3,5" weightMin="2" weightMax="2"/>
      <FishConfig itemID="1201" fishID="2" priceMin="50" priceMax="56" Quality="3" weightMin="45" weightMax="45"/></ArrayOfFishConfig>)");
    ItemManager::instance->AddItem(ItemID::Coin, 100 - count(ItemID::Coin));
  }
  static FishManager& fish() { return *FishManager::instance; }
  static const FishConfig& small() { return *fish().getFishConfigByFishID(1); }
  // The older price comes first, then the current one, both of fish 2.
  static std::vector<int> prices() {
    return {fish().getFishConfigByFishID(2)->getPreviousPrice(),
            fish().getFishConfigByFishID(2)->getCurrentPrice()};
  }
};

TEST_F(FishMarketTest, PricesStayInTheirRangeAndTheOldOneIsKept) {
  // Before the first draw both prices are the lower bound.
  EXPECT_EQ(prices(), (std::vector{50, 50}));
  for (int i = 0; i < 50; ++i) {
    int before = prices()[1];
    fish().randomFishPrice();
    EXPECT_EQ(prices()[0], before);
    EXPECT_TRUE(prices()[1] >= 50 && prices()[1] < 56) << prices()[1];
    EXPECT_EQ(small().getCurrentPrice(), 7);
  }
}

TEST_F(FishMarketTest, TheFirstVisitorFindsDrawnPrices) {
  // With a range this wide, a draw that happens to give 1 again is next to impossible, so a price
  // above 1 proves that one took place.
  content.write("data/FishAttr.xml", R"(<ArrayOfFishConfig>
    <FishConfig itemID="1201" fishID="2" priceMin="1" priceMax="1000000"/></ArrayOfFishConfig>)");
  UIFish::Show();
  step();
  EXPECT_EQ(prices()[0], 1);
  EXPECT_GT(prices()[1], 1);
}

TEST_F(FishMarketTest, PricesHoldWhenTheGameStartsAgain) {
  UIFish::Show();
  step();
  tap("UIFish/Plate/Close");
  fish().getFishConfigByFishID(2)->setCurrentPrice(55);
  // Gives the new price a frame to be saved in before the game is started again from the disk.
  step();
  Disk disk(player.path());
  startAgain(disk, Disk::After::Kill);
  UIFish::Show();
  step();
  EXPECT_EQ(prices()[1], 55);
  // A little over an hour. The panel stays open, and stepping for more than a second lets the new
  // draw happen there.
  Clock::setWallTicks(Date::now().plusSeconds(3700).ticks());
  stepFor(1.1f);
  EXPECT_EQ(prices()[0], 55) << "an hour is over";

  fish().getFishConfigByFishID(2)->setCurrentPrice(54);
  step();
  Disk later(player.path());
  startAgain(later, Disk::After::Kill);
  Clock::setWallTicks(Date::now().plusSeconds(4 * 3600).ticks());
  UIFish::Show();
  step();
  // Four hours have passed but a single draw is made: with one for each hour, 54 would no longer
  // be the previous price.
  EXPECT_EQ(prices()[0], 54) << "it was over before the game began";
}

TEST_F(FishMarketTest, WeightsAreTradedForCoinsAndPartsOfACoinAreDropped) {
  UIFishBuySell::Show(1200, TypeFishBuySell::Buy);
  UIFishBuySell& panel = *UIFishBuySell::instance;
  // 2.5 at a price of 7 is 17.5, of which 17 are taken, so 83 coins remain. Selling the same
  // weight brings 17 again and restores the 100.
  panel.buySell(2.5f, TypeFishBuySell::Buy);
  EXPECT_FLOAT_EQ(small().weight(), 2.5f);
  EXPECT_EQ(count(ItemID::Coin), 83);
  panel.buySell(2.6f, TypeFishBuySell::Sell);
  EXPECT_EQ(count(ItemID::Coin), 83) << "he has not so much";
  panel.OnClickSellAll();
  EXPECT_FLOAT_EQ(small().weight(), 0);
  EXPECT_EQ(count(ItemID::Coin), 100);
}

TEST_F(FishMarketTest, ButtonsThatSellMoreThanThePlayerHasAreGrey) {
  auto isGrey = [](const std::string& name) {
    return widget("UIFishBuySell/Plate/" + name)->get<Image>()->shown()->name == "ButtonGrey";
  };
  UIFishBuySell::Show(1200, TypeFishBuySell::Sell);
  EXPECT_TRUE(isGrey("One") && isGrey("m_buttonAll"));
  UIFishBuySell::Show(1200, TypeFishBuySell::Buy);
  EXPECT_FALSE(isGrey("Five"));
  // Buys one, so selling everything becomes possible while the panel is still set to buying. It is
  // enough for One but not for Five.
  UIFishBuySell::instance->OnClickBuySell1();
  EXPECT_FALSE(isGrey("m_buttonAll"));
  UIFishBuySell::Show(1200, TypeFishBuySell::Sell);
  EXPECT_TRUE(!isGrey("One") && isGrey("Five"));
}

TEST_F(FishMarketTest, WhoTradesSeesThePriceOfTheMoment) {
  UIFish::Show();
  step();
  UIFishBuySell::Show(1200, TypeFishBuySell::Buy);
  // The spaces keep the digit from matching inside a longer number.
  EXPECT_THAT(text("UIFishBuySell/Plate/Name"), testing::HasSubstr(" 7 "));
  // Both bounds are now 8, so the next draw can give nothing else.
  fish().getFishConfigByFishID(1)->priceMin = 8;
  Clock::setWallTicks(Date::now().plusSeconds(3700).ticks());
  stepFor(1.1f);
  EXPECT_THAT(text("UIFishBuySell/Plate/Name"), testing::HasSubstr(" 8 "));
}

// Another fish may be shown by the time the money has come.
TEST_F(FishMarketTest, BoughtCoinsPayForTheFishThatWasWanted) {
  UIFishBuySell::Show(1200, TypeFishBuySell::Buy);
  // 20 at 7 coins is 140, more than the 100 he has, so the trade waits until coins are bought.
  UIFishBuySell::instance->buySell(20, TypeFishBuySell::Buy);
  UIFishBuySell::Show(1201, TypeFishBuySell::Sell);
  payBy("支付");
  EXPECT_FLOAT_EQ(small().weight(), 20);
  EXPECT_FLOAT_EQ(fish().getFishConfigByFishID(2)->weight(), 0);
}

TEST_F(FishMarketTest, NobodyPaysMoneyForCoinsThatAVideoHasBrought) {
  UIFishBuySell::Show(1200, TypeFishBuySell::Buy);
  UIFishBuySell::instance->buySell(20, TypeFishBuySell::Buy);
  ItemManager::instance->AddItem(ItemID::Coin, 500);
  // With 600 coins the 140 can be paid, so agreeing completes the trade and no payment is asked
  // for.
  agreeToPay();
  EXPECT_FALSE(DeviceQuestion::top());
  EXPECT_FLOAT_EQ(small().weight(), 20);
  EXPECT_EQ(count(ItemID::Coin), 600 - 20 * 7);
}

TEST_F(FishMarketTest, ACatchIsNotedUnderItsItemAndWeighed) {
  // Called with the fish ID, while the list is kept by item ID. Three catches of two kinds make
  // two entries.
  fish().addFishData(2);
  fish().addFishData(1);
  fish().addFishData(2);
  ASSERT_EQ(fish().getFishDataData().size(), 2u);
  EXPECT_EQ(fish().getFishDataData()[0].itemID, 1201) << "in the order of the first catch";
  EXPECT_EQ(fish().getFishDataListByItemID(1200)->at(0).weight, 2);
  EXPECT_EQ(fish().countOfFish(), 3);

  UIFishReward::Show();
  step();
  EXPECT_EQ(text("UIFishReward/Plate/Rows/Content/Row/Count"), "2条");
  // The first row is item 1201, caught twice. Tapping it unfolds the single weights, which takes
  // some frames.
  tap("UIFishReward/Plate/Rows/Content/Row");
  stepFor(1);
  EXPECT_EQ(text("UIFishReward/Plate/Rows/Content/Row/m_itemScale/Fish/Weight"), "重量:45.00kg");
}

TEST_F(FishMarketTest, CoinsOfALevelBeyondTheListAreThoseOfTheLast) {
  // The list "3,5" gives 3 for level 1 and 5 for level 2 and beyond. The other fish has no list
  // and gives 0.
  EXPECT_EQ(small().getCoinNumberByLevel(1), 3);
  EXPECT_EQ(small().getCoinNumberByLevel(4), 5);
  EXPECT_EQ(fish().getFishConfigByFishID(2)->getCoinNumberByLevel(1), 0);
}

TEST_F(FishMarketTest, FiveShoalsComeInAContest) {
  FishManager::s_fishCount(1);
  std::string answers;
  // Asking moves the count on, so the answers form a sequence: yes at calls 1, 3, 6, 7 and 10.
  for (int i = 0; i < 12; ++i) answers += FishManager::game_isShoalOfFish() ? 'x' : '-';
  EXPECT_EQ(answers, "x-x--xx--x--");
}

}  // namespace
