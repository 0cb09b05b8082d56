/*
 * Claims the gifts of the online chest one after another while the wall clock is moved forward,
 * back and over midnight, and restarts the game with a shorter table. Waits are in seconds here,
 * and after the last gift the first comes again. Unlike a daily chest, this one does not start
 * over with a new date.
 */
#include "engine/base/Clock.h"
#include "engine/ui/Image.h"
#include "tests/support/Tips.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/levelmode/gifts/OnlineManger.h"
#include "ui/levelmode/gifts/OnlineViewUI.h"

namespace {

// Lists in a row belong together by place: "2,1" with "20,3" gives 20 coins and 3 diamonds.
constexpr const char* kThree = R"(<ArrayOfOnlineConfig>
  <OnlineConfig OnlineID="0" GiftItemID="2" GiftItemCount="10" GiftIcon="Coin" OnlineTime="60"/>
  <OnlineConfig OnlineID="1" GiftItemID="2,1" GiftItemCount="20,3" GiftIcon="Coin,Diamond" OnlineTime="300"/>
  <OnlineConfig OnlineID="2" GiftItemID="2" GiftItemCount="40" GiftIcon="Coin" OnlineTime="900"/></ArrayOfOnlineConfig>)";
constexpr const char* kOne = R"(<ArrayOfOnlineConfig>
  <OnlineConfig OnlineID="0" GiftItemID="2" GiftItemCount="10" GiftIcon="Coin" OnlineTime="60"/></ArrayOfOnlineConfig>)";

struct OnlineViewUITest : FlowTest {
  OnlineViewUITest() {
    content.write("data/onlineReward.xml", kThree);
    // Two minutes before midnight, so the wait for the second gift runs from 23:59 into the next
    // day.
    Clock::setWallTicks(Date(2024, 3, 7, 23, 58).ticks());
  }
  static void pass(int seconds) {
    Clock::setWallTicks(Date::now().plusSeconds(seconds).ticks());
    stepFor(1.1f);
  }
  // The coins that a press brings.
  static int claim() {
    int before = count(ItemID::Coin);
    OnlineViewUI::instance->OnClick();
    return count(ItemID::Coin) - before;
  }
  // To ten seconds, in which the wait has just begun.
  static std::string left() { return text("OnlineViewUI/Plate/transTopView/Time").substr(0, 4); }
};

TEST_F(OnlineViewUITest, GiftsComeInTurnEachAfterItsWaitAndOverMidnight) {
  OnlineViewUI::Show({});
  step();
  // The wait may have lost its first second already, so both 01:00 and 00:59 are accepted.
  EXPECT_TRUE(left() == "01:0" || left() == "00:5") << left();
  EXPECT_EQ(claim(), 0);
  EXPECT_EQ(lastTip(), "宝箱冷却中，请耐心等候");
  auto button = [] { return widget("OnlineViewUI/Plate/transTopView/Take")->get<Image>()->shown()->name; };
  EXPECT_EQ(button(), "ButtonGrey");
  // The fourth entry is the first gift again.
  const struct { int wait, coins; } gifts[] = {{60, 10}, {300, 20}, {900, 40}, {60, 10}};
  for (auto [wait, coins] : gifts) {
    pass(wait - 10);
    EXPECT_EQ(claim(), 0) << "before " << wait;
    pass(10);
    EXPECT_TRUE(widget("OnlineViewUI/Plate/transTopView/Open"));
    EXPECT_EQ(button(), "ButtonGold");
    EXPECT_EQ(claim(), coins);
    EXPECT_EQ(claim(), 0) << "once only";
  }
  pass(300);
  claim();
  EXPECT_EQ(lastTip(), "恭喜您获得 金币  X20\n获得 钻石  X3");
}

TEST_F(OnlineViewUITest, AClockThatIsSetBackCostsNoMoreThanTheWait) {
  OnlineViewUI::Show({});
  pass(60);
  EXPECT_EQ(claim(), 10);
  // Measured against the old time the wait would last forty days; it is cut to the full 300 s of
  // the gift.
  pass(-40 * 24 * 3600);
  EXPECT_EQ(left(), "04:5");
  EXPECT_EQ(claim(), 0);
  pass(300);
  EXPECT_EQ(claim(), 20);
}

// An update has taken away the gift for which the player waited when he ended the game.
TEST_F(OnlineViewUITest, ATableThatGrewShorterBeginsWithItsFirstGift) {
  OnlineViewUI::Show({});
  pass(60);
  claim();
  pass(300);
  claim();
  // The number 2 is stored for the player, while the shorter table has just the gift 0.
  EXPECT_EQ(OnlineManger::instance->getCurOnlineID(), 2);
  Disk disk(player.path());
  // Replaced before startAgain(), so the new start reads the short table with the old progress.
  content.write("data/onlineReward.xml", kOne);
  startAgain(disk, Disk::After::Kill);
  OnlineViewUI::Show({});
  step();
  EXPECT_EQ(claim(), 10) << "he comes back years later";
  step();
  // After that claim the single gift follows itself, with its normal wait of a minute.
  EXPECT_EQ(left(), "00:5");
  EXPECT_EQ(claim(), 0);
}

}  // namespace
