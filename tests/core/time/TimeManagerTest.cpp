/*
 * Checks how the current time, lengths of time and the age of a time stamp turn into text. The
 * fixture holds the wall clock at one fixed moment, so the expected texts can be written out, and
 * releases it afterwards. The tests of ages move the clock instead of the stamp.
 */
#include "core/time/TimeManager.h"

#include <gtest/gtest.h>

#include "engine/base/Clock.h"
#include "engine/base/Dates.h"

namespace {

struct TimeManagerTest : testing::Test {
  TimeManagerTest() { Clock::setWallTicks(Date(2024, 7, 3, 9, 5, 7).ticks()); }
  ~TimeManagerTest() override { Clock::followWallClock(); }
};

TEST_F(TimeManagerTest, TellsTheTime) {
  EXPECT_EQ(TimeManager::getCurrentTime(CurrentTime::Year), "24");
  EXPECT_EQ(TimeManager::getCurrentTime(CurrentTime::Date), "24:07:03");
  EXPECT_EQ(TimeManager::getCurrentTime(CurrentTime::Time), "09:05:07");
  // 2024 is a leap year: 182 days up to the end of June, plus 3.
  EXPECT_EQ(TimeManager::getTodayOfYear(), 185);
  EXPECT_EQ(TimeManager::GetTime(), "07/03/2024 00:00:00");
  EXPECT_TRUE(TimeManager::canRefreshList());
}

TEST_F(TimeManagerTest, LengthsOfTime) {
  EXPECT_EQ(TimeManager::ConvertToSceond("1:02:03"), 3723);
  // Two parts are minutes and seconds: 2 * 60 + 30. With four parts the result is 0.
  EXPECT_EQ(TimeManager::ConvertToSceond("2:30"), 150);
  EXPECT_EQ(TimeManager::ConvertToSceond("1:2:3:4"), 0);
  EXPECT_THROW(TimeManager::ConvertToSceond("soon"), std::exception);
  EXPECT_EQ(TimeManager::ConvertToString(3723, 1), "01:02:03");
  EXPECT_EQ(TimeManager::ConvertToString(3723, 2), "01:02");
  // The second argument picks the layout. Layout 3 drops the hour, so 3723 seconds show as 02:03.
  EXPECT_EQ(TimeManager::ConvertToString(3723, 3), "02:03");
  EXPECT_EQ(TimeManager::ConvertToString(360000, 1), "100:00:00");
  EXPECT_EQ(TimeManager::ConvertToString(5, 0), "");
  EXPECT_EQ(TimeManager::getDifftime("10:00", "9:00"), 60);
}

TEST_F(TimeManagerTest, HowLongAgo) {
  // The largest unit that fits is used and its count is cut: 15 days are 2 weeks. Exactly 24 hours
  // still count as hours, a stamp in the future shows as one second, and months stop at 3.
  const std::pair<double, const char*> cases[] = {
      {-60, "1秒前"},          {0, "1秒前"},
      {45, "45秒前"},          {61, "1分钟前"},
      {24 * 3600, "24小时前"}, {36 * 3600, "1天前"},
      {8 * 86400, "1周前"},    {15 * 86400, "2周前"},
      {31 * 86400, "1个月前"}, {61 * 86400, "2个月前"},
      {365 * 86400, "3个月前"}};
  for (auto [seconds, text] : cases) {
    Clock::setWallTicks(Date::fromUnixTime(1720000000).plusSeconds(seconds).ticks());
    EXPECT_EQ(TimestapUtil::DateStringFromNow("1720000000"), text);
  }
  EXPECT_THROW(TimestapUtil::getTime("1720000000000"), std::out_of_range) << "these are milliseconds";
  // The expected text is built from the same stamp, so no particular local hour is assumed.
  EXPECT_EQ(TimestapUtil::getTime("1720000000"), Date::fromUnixTime(1720000000).text("MM月dd日 HH时mm分"));
}

}  // namespace
