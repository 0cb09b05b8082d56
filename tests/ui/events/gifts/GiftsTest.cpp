/*
 * Hands out the gifts that depend on the clock or on what the player already has: timed rewards,
 * the calendar of seven days, the balloon, prizes of bosses and the offers of a run. The fixtures
 * share setDate and pass, which move the wall clock and then step for a little over a second so
 * that the game can notice. Tests claim a gift, compare item counts and try again at once, as a
 * second claim must bring nothing. Several dates lie just before midnight or the end of a month or
 * year, where comparing parts of a date would go wrong.
 */
#include "core/items/TagString.h"
#include "core/saved/MD5Code.h"
#include "core/saved/PlayerUtils.h"
#include "engine/base/Clock.h"
#include "engine/storage/Files.h"
#include "engine/ui/Slider.h"
#include "tests/support/Tips.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/events/gifts/BallonTimeSystem.h"
#include "ui/events/gifts/BossSystem.h"
#include "ui/events/gifts/CallsManager.h"
#include "ui/events/gifts/RewardTimeItemButton.h"
#include "ui/events/gifts/RewardTimeManager.h"
#include "ui/events/gifts/SevenDayRewardUI.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/skills/SkillManager.h"

namespace {

struct GiftsTest : FlowTest {
  static void setDate(const Date& date) {
    Clock::setWallTicks(date.ticks());
    stepFor(1.1f);
  }
  static void pass(int seconds) {
    UIManager::instance->HideAlertTips();
    setDate(Date::now().plusSeconds(seconds));
  }
};

struct TimedRewardTest : GiftsTest {
  TimedRewardTest() {
    // A row holds the seconds to wait and the reward as item and count, with '#' between several:
    // "2_20#1_3" is 20 of item 2, the coins, and 3 of item 1.
    table({{60, "2_10"}, {300, "2_20#1_3"}, {600, "2_40"}});
    // A minute before the new year, so the first wait already runs into another day, month and
    // year.
    setDate(Date(2024, 12, 31, 23, 59));
    for (const char* name : {"One", "Other"})
      Resources::load<Template>("UI/Widgets/TimedReward")->copy(UIManager::instance->object()).setName(name);
    step(2);
  }
  // Writes the rows and has them read again, so a test can replace the table while the buttons are
  // in use.
  void table(const std::vector<std::pair<int, std::string>>& rows) {
    std::string text;
    for (const auto& [time, reward] : rows)
      text += fmt::format(R"(<RewardTimeItem version="0" time="{}" stringReward="{}"/>)", time, reward);
    content.write("data/RewardTimeAttr.xml", "<ArrayOfRewardTimeItem>" + text + "</ArrayOfRewardTimeItem>");
    FileUtil::ReloadConfig("RewardTimeAttr");
  }
  static Object& button(const char* name) { return *UIManager::instance->object().find(name); }
  // Returns the coins that the press brought, which is 0 when the claim was refused.
  static int claim(const char* name) {
    int before = count(ItemID::Coin);
    button(name).get<RewardTimeItemButton>()->OnClickGetReward();
    return count(ItemID::Coin) - before;
  }
};

TEST_F(TimedRewardTest, TwoButtonsShowOneChainWhichNeverEnds) {
  // After the third row the first one follows again, so the fourth wait is 60 seconds for 10
  // coins.
  for (auto [wait, coins] : {std::pair(60, 10), {300, 20}, {600, 40}, {60, 10}}) {
    EXPECT_EQ(claim("One"), 0);
    EXPECT_EQ(lastTip(), "时间未到,暂时无法领取!");
    pass(wait - 20);
    for (const char* name : {"One", "Other"}) {
      // The slider shows the seconds waited so far. The tolerance takes in the frames that setDate
      // and the claims add.
      EXPECT_NEAR(button(name).find("Wait")->get<Slider>()->value(), float(wait - 20), 3);
      EXPECT_FALSE(button(name).find("Ready")->isActive());
    }
    pass(20);
    EXPECT_TRUE(button("Other").find("Ready")->isActive());
    // Claimed with one button and seen on the other: both show the same progress, so it cannot
    // belong to a button.
    EXPECT_EQ(claim("Other"), coins);
    EXPECT_FALSE(button("One").find("Ready")->isActive());
  }
}

TEST_F(TimedRewardTest, AnOlderClockAndAShorterTableCostNothing) {
  pass(60);
  claim("One");
  pass(300);
  claim("One");
  // The clock falls back by 400 days. The wait has to begin again from there, or the player would
  // need those days to get his next reward.
  pass(-400 * 24 * 3600);
  EXPECT_EQ(claim("One"), 0);
  // Two claims have led to the third row, which this table no longer has. The chain goes on with
  // the row that is left: 30 seconds, 10 coins.
  table({{30, "2_10"}});
  step();
  pass(30);
  EXPECT_EQ(claim("One"), 10);
  EXPECT_EQ(claim("One"), 0);
}

TEST_F(TimedRewardTest, APetComesWithItsSkill) {
  table({{60, "32_1"}});
  pass(60);
  claim("One");
  auto pet = PetManger::instance->getPetAttrsByItemID(32);
  EXPECT_TRUE(pet->isGet());
  // The reward names the pet alone, yet its skill must be unlocked along with it.
  EXPECT_TRUE(SkillManager::instance->getSkillAttrsBySkillID(pet->skillID)->isGet());
}

TEST_F(TimedRewardTest, AnUpdateWithoutRowsIsNoUpdate) {
  Files::write(PathConfig::getFilePath(ConfigType::XML, "RewardTimeAttr"), "<ArrayOfRewardTimeItem/>");
  // A new manager reads the tables afresh. The updated file has no rows, so the 60 seconds come
  // from the table of the content folder.
  EXPECT_EQ(RewardTimeManager().getRewardTimeItemByVersion(0).time, 60);
}

struct SevenDaysTest : GiftsTest {
  // The calendar stays closed until this value is saved, so the fixture sets it for all its tests.
  SevenDaysTest() { PlayerUtils::Save("Game_run_ui_first", 1); }
  static bool opens() {
    SevenDayRewardUI::Show();
    step(2);
    return bool(widget("SevenDayReward"));
  }
  // The day of the calendar that the player gets; 0 for none.
  static int claimOn(const Date& date) {
    setDate(date);
    if (!opens()) return 0;
    // Days already taken bear the m_other mark, so the first without it is the one on offer: with
    // days 1 to 3 marked the loop stops at 4.
    int day = 1;
    while (widget(fmt::format("SevenDayReward/Plate/Days/{}/m_other", day))) ++day;
    SevenDayRewardUI::instance->OnClickGetReward();
    // Time for the claimed panel to go before a test tries to open it again.
    stepFor(0.5f);
    return day;
  }
};

TEST_F(SevenDaysTest, EachBringsOneReward) {
  setDate(Date(2024, 2, 26, 12));
  PlayerUtils::Save("Game_run_ui_first", 0);
  EXPECT_FALSE(opens()) << "before the first fight";
  PlayerUtils::Save("Game_run_ui_first", 1);
  for (int day = 0; day < 7; ++day) {
    setDate(Date(2024, 2, 26, 12).plusDays(day * 2));  // a day without a visit breaks nothing
    ASSERT_TRUE(opens()) << day;
    // The loop counts from 0 and the calendar from 1, so this looks at the day taken in the pass
    // before. In the first pass there is none.
    EXPECT_EQ(widget(fmt::format("SevenDayReward/Plate/Days/{}/m_other", day)) != nullptr, day > 0);
    const SevenDayItem reward = SevenDayRewardUI::instance->m_listRewards[day];
    std::string tag = ItemManager::instance->GetItem(reward.itemID)->tag;
    EXPECT_TRUE(tag != TagString::Prop && tag != TagString::Fragment) << "no fight takes it";
    int before = count(reward.itemID);
    SevenDayRewardUI::instance->OnClickGetReward();
    // The second press must add nothing, as the count below shows.
    SevenDayRewardUI::instance->OnClickGetReward();
    EXPECT_EQ(count(reward.itemID), before + reward.Count);
    stepFor(0.5f);
    EXPECT_FALSE(opens()) << "once a day";
  }
  setDate(Date(2025, 1, 1));
  EXPECT_FALSE(opens()) << "after the last one";
}

TEST_F(SevenDaysTest, TheSameDayOfAnotherMonthIsAnotherDay) {
  // The dates share the day 5 and differ first in the month, then in the year alone, so the whole
  // date has to be compared.
  EXPECT_EQ(claimOn({2024, 1, 5}), 1);
  EXPECT_EQ(claimOn({2024, 1, 5, 23, 59}), 0);
  EXPECT_EQ(claimOn({2024, 2, 5}), 2);
  EXPECT_EQ(claimOn({2025, 2, 5}), 3);
}

// On 5 January he took the third one, and the update comes on `today`.
TEST_F(SevenDaysTest, AnUpdateTakesNoDayAndGivesNoneTwice) {
  struct {
    // On the evening of the same 5 January nothing is due. The other dates go on with the fourth
    // reward, and 31 January leads into a new month.
    Date today;
    std::vector<int> claimed;  // then, on the next day, and on the fifth of March
  } cases[] = {{{2024, 1, 5, 20}, {0, 4, 5}}, {{2024, 1, 6}, {4, 5, 6}}, {{2024, 1, 31}, {4, 5, 6}}};
  for (const auto& [today, claimed] : cases) {
    SCOPED_TRACE(today.text());
    Preferences::setText("loginDay", MD5Code::Encode("5_3_1"));
    // The braces evaluate their elements from left to right, so the claims are made in the order
    // of the dates.
    EXPECT_EQ((std::vector{claimOn(today), claimOn(today.plusDays(1)), claimOn({2024, 3, 5})}), claimed);
  }
}

TEST_F(GiftsTest, TheBalloonWaitsAgainOnceItWasClaimed) {
  BallonTimeSystem& balloon = *BallonTimeSystem::instance;
  setDate(Date(2024, 3, 7, 23, 58));
  EXPECT_FALSE(balloon.claim());
  // These 150 seconds cross midnight and are enough for the balloon. After the claim the wait
  // begins anew.
  pass(150);
  EXPECT_TRUE(balloon.claim());
  EXPECT_FALSE(balloon.claim());
  pass(1000);
  EXPECT_TRUE(balloon.claim()) << "they wait for him";
}

TEST_F(GiftsTest, BossesBeyondTheLastLeaveTheSameAgain) {
  BossSystem& bosses = *BossSystem::instance;
  int last = bosses.getRewardCount();
  ASSERT_GT(last, 0);
  for (int boss = 0; boss < last; ++boss) {
    // Numbers past the last boss start over: with 5 sets of prizes, boss 5 leaves what boss 0
    // does.
    auto first = bosses.getRewardItem(boss), again = bosses.getRewardItem(boss + last);
    ASSERT_EQ(first.size(), again.size());
    for (std::size_t i = 0; i < first.size(); ++i) EXPECT_EQ(first[i]->itemId, again[i]->itemId);
  }
  EXPECT_TRUE(bosses.getRewardItem(-1).empty());
}

TEST_F(GiftsTest, OnlyPrizesThatThePlayerCanUseAreOffered) {
  content.write("data/redpaperAttrs.xml", R"(<ArrayOfRedPaperItem>
    <RedPaperItem ID="1" rewardID="2"/><RedPaperItem ID="2" rewardID="100"/><RedPaperItem ID="3" rewardID="32"/>
    <RedPaperItem ID="4" rewardID="930"/><RedPaperItem ID="5" rewardID="1"/></ArrayOfRedPaperItem>)");
  FileUtil::ReloadConfig("redpaperAttrs");
  ItemManager::instance->AddItem(930, 1);
  auto ids = [](int& count) {
    std::vector<int> list;
    for (const auto& offer : CallsManager::instance->getRandomRedPaperReward(0, count))
      list.push_back(offer->ID);
    return list;
  };
  int count = 0;
  // The player owns 930 and cannot use 100, so the offers 2 and 4 drop out.
  EXPECT_EQ(ids(count), (std::vector{1, 3, 5}));
  EXPECT_EQ(count, 3);
  ItemManager::instance->AddItem(930, -1);
  // Without 930 four offers are possible. The list still holds three, while the count reports them
  // all.
  EXPECT_EQ(ids(count).size(), 3u);
  EXPECT_EQ(count, 4);
}

TEST_F(GiftsTest, OffersOfARunGoOnWithTheLastOneWhileTheyCanBePaid) {
  CallsManager& calls = *CallsManager::instance;
  // An offer is a text with a comma, and the price is what follows it.
  auto priceOf = [](const std::string& offer) { return offer.substr(offer.find(',') + 1); };
  EXPECT_EQ(calls.getCallsInterValWithClear(false), "-1,0") << "nobody has begun";
  std::vector<std::string> prices;
  // The true starts the offers anew. Prices then rise to 20 and stay there, as the last offer
  // repeats.
  for (bool clear : {true, false, false, false})
    prices.push_back(priceOf(calls.getCallsInterValWithClear(clear)));
  EXPECT_EQ(prices, (std::vector<std::string>{"5", "10", "20", "20"}));
  GameDataManager::setVal(G_DataType::红包, 1, 80);
  EXPECT_EQ(calls.getCallsInterValWithClear(false), "-1,0");
}

}  // namespace
