/*
 * Checks the totals of money paid and the daily count of survivals, and how both react to a change
 * of date. A log in the older XML form is read at loading and its total moved into the player's
 * stored values. The tests set the clock by hand, since the date decides what is kept and what
 * starts again.
 */
#include "services/payment/PayRecords.h"

#include "core/saved/MD5Code.h"
#include "core/saved/PlayerUtils.h"
#include "core/tables/PathConfig.h"
#include "engine/base/Clock.h"
#include "engine/base/Dates.h"
#include "engine/storage/Files.h"
#include "engine/storage/Preferences.h"
#include "engine/storage/XmlRecords.h"
#include "services/payment/PayInfo.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

// Inherits the records themselves, so a test calls their methods as its own. The clock stands one
// hour before midnight.
struct PayRecordsTest : EngineTest, PayRecords {
  PayRecordsTest() { Clock::setWallTicks(Date(2024, 3, 9, 23).ticks()); }
  ~PayRecordsTest() override { Clock::followWallClock(); }
  std::vector<float> totals() const {
    return {getChargeCount(), getChargePriceCountForToday(), getChargeCountForGame()};
  }
};

TEST_F(PayRecordsTest, TakesOverTheLogOfAnEarlierVersionOnce) {
  DataFolder player;
  std::string file = PathConfig::getFilePath(ConfigType::XML, MD5Code::Encode("_PAY_FILE"));
  // The old log has a total of 50 and two prices, 6 and 0.5, which give the 6.5 expected as the
  // second total.
  Files::write(file, writeXml(PayInfo{"2024_3_8", 50, {{1, 6}, {2, 0.5}}}));
  *onResult = Callback<>([] { Journal::note(*isInited ? "late" : "ready"); });
  LoadPayLog();
  EXPECT_THAT(totals(), ElementsAre(50, 6.5, 0));
  EXPECT_THAT(Journal::take(), ElementsAre("ready"));
  EXPECT_TRUE(*isInited);
  EXPECT_EQ(PlayerUtils::GetFloat("___totalPay", 0), 50);
  EXPECT_EQ(PlayerUtils::GetString("___curDateStr", ""), "2024_3_9");

  // A second start finds no old log to take over and counts from 0.
  PayRecords nextStart;
  nextStart.LoadPayLog();
  EXPECT_EQ(nextStart.getChargeCount(), 0);
}

TEST_F(PayRecordsTest, ADamagedLogCountsAsNone) {
  DataFolder player;
  // The XML breaks off in the middle. Loading must still finish, with zero totals.
  Files::write(
      PathConfig::getFilePath(ConfigType::XML, MD5Code::Encode("_PAY_FILE")), "<PayInfo><priceCount>");
  LoadPayLog();
  EXPECT_THAT(totals(), ElementsAre(0, 0, 0));
  EXPECT_TRUE(*isInited);
}

TEST_F(PayRecordsTest, ANewDayBeginsTheCountOfTheGameAnew) {
  LoadPayLog();
  addPaid(6);
  // A check on the same day changes nothing. After midnight only the third total starts again, so
  // a payment of 1 gives 7, 7 and 1.
  checkCurDay();
  EXPECT_THAT(totals(), ElementsAre(6, 6, 6));
  Clock::setWallTicks(Date(2024, 3, 10).ticks());
  checkCurDay();
  addPaid(1);
  EXPECT_THAT(totals(), ElementsAre(7, 7, 1));
}

TEST_F(PayRecordsTest, TheFifteenthSurvivalOfADayIsFree) {
  EXPECT_FALSE(checkIsSusuivalFree());
  for (int i = 0; i < 14; ++i) addSusuivalCount();
  EXPECT_FALSE(checkIsSusuivalFree());
  addSusuivalCount();
  EXPECT_TRUE(checkIsSusuivalFree());
  // The day of the month, the count and the full date are stored together.
  EXPECT_EQ(MD5Code::Decode(Preferences::getText("susuivalCount")), "9_15_2024-3-9");
  // Also a 9th, one month later: the day number alone would still grant the free survival, so the
  // full date has to be compared.
  Clock::setWallTicks(Date(2024, 4, 9).ticks());
  EXPECT_FALSE(checkIsSusuivalFree());
}

}  // namespace
