/*
 * Moves the wall clock to let a day's gifts ripen, claims them and counts the coins and diamonds
 * that change hands. The table has two gifts, with waits of one and five minutes, and the day
 * starts ten minutes before midnight so that a test can cross it. Changes to a gift or to the date
 * are followed by reopening the panel where it must read them afresh.
 */
#include "engine/base/Clock.h"
#include "engine/ui/Image.h"
#include "tests/support/Tips.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/levelmode/gifts/Online_Reward_Mananger.h"
#include "ui/levelmode/gifts/Online_Reward_Panel.h"

namespace {

struct OnlineRewardTest : FlowTest {
  OnlineRewardTest() {
    // Written before open(), so the panel finds it. A reward is an item and its count, "2_10"
    // being ten coins; a comma joins rewards that come together.
    content.write("data/Online_Reward_Config.xml", R"(<ArrayOfOnlineRewardData>
      <OnlineRewardData index="1" time="1" rewards="2_10" doubleRewards="2_100"/>
      <OnlineRewardData index="2" time="5" rewards="2_20,1_1" doubleRewards="2_200"/></ArrayOfOnlineRewardData>)");
    Clock::setWallTicks(Date(2024, 1, 11, 23, 50).ticks());
    open();
  }
  static void open() {
    UIManager::instance->ShowPanel(Online_Reward_Panel::Name);
    step(2);
  }
  static void openAgain() {
    Online_Reward_Panel::instance->OnClose();
    // The old panel needs a moment to leave before it is shown again.
    stepFor(0.5f);
    open();
  }
  static void pass(int seconds) {
    // The clock jumps at once, and the short step lets the panel notice. Old tips are hidden so
    // that lastTip() finds a new one.
    Clock::setWallTicks(Date::now().plusSeconds(seconds).ticks());
    UIManager::instance->HideAlertTips();
    stepFor(0.3f);
  }
  // Returns what was gained, so a refused claim gives 0.
  static int claim() {
    int before = count(ItemID::Coin);
    Online_Reward_Panel::instance->OnClickNormalRewards();
    return count(ItemID::Coin) - before;
  }
  // To ten seconds, in which the wait has just begun.
  static std::string left() { return text("Online_Reward_Panel/Plate/remainTime").substr(0, 4); }
};

TEST_F(OnlineRewardTest, EachGiftOfADayHasItsWaitAndTheLastOneRepeats) {
  EXPECT_EQ(left(), "00:5");
  EXPECT_EQ(claim(), 0);
  EXPECT_EQ(lastTip(), "时间未到，不可领取");
  auto button = [] { return widget("Online_Reward_Panel/Plate/Normal/Take")->get<Image>()->shown()->name; };
  EXPECT_EQ(button(), "ButtonGrey");
  // The first gift gives nothing at 50 s and 10 coins at 60 s. The second and third rounds are
  // both the second gift, which repeats.
  for (auto [wait, coins] : {std::pair(60, 10), {300, 20}, {300, 20}}) {
    pass(wait - 10);
    EXPECT_EQ(claim(), 0);
    pass(10);
    EXPECT_TRUE(widget("Online_Reward_Panel/Plate/m_labelTips"));
    EXPECT_EQ(button(), "ButtonGold");
    EXPECT_EQ(claim(), coins);
    EXPECT_EQ(claim(), 0);
  }
  EXPECT_EQ(lastTip(), "时间未到，不可领取");
}

// Whoever watches the chest over midnight gets what he has waited for; then the new day begins.
TEST_F(OnlineRewardTest, ADayThatEndsTakesNothingAndGivesNothingTwice) {
  pass(60);
  EXPECT_EQ(claim(), 10);
  // 23:51 plus nine minutes is midnight. The five minutes of the second gift are over by then, so
  // it still pays its 20.
  pass(540);
  EXPECT_EQ(Date::now().day(), 12);
  EXPECT_EQ(claim(), 20);
  // The new day takes over with the next step, so the wait is one minute again and not five.
  step();
  EXPECT_EQ(left(), "00:5") << "the first one of the new day";
  pass(60);
  EXPECT_EQ(claim(), 10);

  // The clock goes back to the day before, on which both were claimed, and then to one whose number has the same digits.
  Online_Reward_Panel::instance->OnClose();
  stepFor(0.5f);
  pass(-24 * 3600);
  open();
  // Both gifts of that day are taken, so the repeating one waits its five minutes.
  EXPECT_EQ(left(), "04:5");
  // Without separators this date and the first one would both read 2024111, yet it has to count as
  // a new day.
  Clock::setWallTicks(Date(2024, 11, 1, 12).ticks());
  openAgain();
  EXPECT_EQ(left(), "00:5");
}

TEST_F(OnlineRewardTest, TheLargerRewardIsFreeOnceAndThenPaidEachTime) {
  auto takeDouble = [](const std::string& choice) {
    int before = count(ItemID::Coin);
    Online_Reward_Panel::instance->OnClickDoubleRewards();
    payBy(choice);
    stepFor(0.5f);
    return count(ItemID::Coin) - before;
  };
  // Brings the player to exactly 13 diamonds.
  ItemManager::instance->AddItem(ItemID::Diamond, 13 - count(ItemID::Diamond));
  const struct {
    const char* choice;
    int coins, diamonds;
  } presses[] = {{"", 100, 13}, {"", 100, 3}, {"取消", 0, 3}, {"支付", 100, 63}};
  for (auto [choice, coins, diamonds] : presses) {
    EXPECT_EQ(takeDouble(choice), coins);
    EXPECT_EQ(count(ItemID::Diamond), diamonds);
  }
}

TEST_F(OnlineRewardTest, WhatChanceHasChosenIsWhatThePlayerSees) {
  auto& gift = Online_Reward_Panel::instance->object().get<Online_Reward_Mananger>()->rewardDatas.front();
  // The sign # separates rewards of which chance picks one, here 1 to 4 coins.
  gift.doubleRewards = "2_1#2_2#2_3#2_4";
  gift.costNumber = 1;
  openAgain();
  ItemManager::instance->AddItem(ItemID::Diamond, 10);
  for (int press = 0; press < 10; ++press) {
    // Read before the press, since the panel may show the next choice afterwards. Unreadable text
    // becomes 0 and fails, as each choice brings at least 1.
    int seen = toInt(text("Online_Reward_Panel/Plate/Double/Rewards/1/m_labNum").substr(2), 0),
        before = count(ItemID::Coin);
    Online_Reward_Panel::instance->OnClickDoubleRewards();
    EXPECT_EQ(count(ItemID::Coin) - before, seen);
  }
}

// An update may leave them out.
TEST_F(OnlineRewardTest, AGiftWithoutRewardsHoldsUpNoOther) {
  auto& gift = Online_Reward_Panel::instance->object().get<Online_Reward_Mananger>()->rewardDatas.front();
  gift.rewards = gift.doubleRewards = "";
  openAgain();
  int diamonds = count(ItemID::Diamond);
  // Twice, because the first press would be free anyway and the second would cost diamonds.
  for (int press = 0; press < 2; ++press) Online_Reward_Panel::instance->OnClickDoubleRewards();
  EXPECT_EQ(count(ItemID::Diamond), diamonds);
  pass(60);
  // Nothing is gained, but the claim moves on to the second gift, which then pays after its own
  // wait.
  EXPECT_EQ(claim(), 0);
  pass(300);
  EXPECT_EQ(claim(), 20);
}

}  // namespace
