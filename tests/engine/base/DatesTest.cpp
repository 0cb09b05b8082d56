/*
 * Checks calendar dates: their parts, texts, arithmetic and parsing. Ticks are tenths of a
 * microsecond counted from the start of year 1.
 */
#include "engine/base/Dates.h"

#include <gtest/gtest.h>

#include "engine/base/Clock.h"

namespace {

TEST(DatesTest, PartsAndTexts) {
  Date date(2024, 3, 9, 15, 4, 5);
  EXPECT_EQ(date.ticks(), 638'455'934'450'000'000);
  EXPECT_EQ(date.weekday(), 6);
  // 31 days of January, 29 of February in a leap year, and 9.
  EXPECT_EQ(date.dayOfYear(), 69);
  EXPECT_EQ(date.text("yyyy-MM-dd HH:mm:ss"), "2024-03-09 15:04:05");
  EXPECT_EQ(date.text("yy年M月d日 h:m:s"), "24年3月9日 3:4:5");
  // The ticks add 0.1234567 s; further digits are cut off, not rounded to 1235.
  EXPECT_EQ(Date(date.ticks() + 1234567).text("mm:ss.ffff"), "04:05.1234");
  EXPECT_EQ(Date().text(), "01/01/0001 00:00:00");
  EXPECT_EQ(Date(2024, 1, 1, 0, 5).text("hh:mm"), "12:05");
}

TEST(DatesTest, Calculates) {
  EXPECT_EQ(Date(2024, 2, 28, 23).plusDays(2), Date(2024, 3, 1, 23));
  EXPECT_EQ(Date(2023, 12, 31, 23, 59, 59).plusSeconds(1), Date(2024, 1, 1));
  EXPECT_EQ(Date(2024, 1, 1, 5).midnight(), Date(2024, 1, 1));
  EXPECT_EQ(Date(2024, 1, 2).secondsSince(Date(2024, 1, 1, 12)), 43200);
  Clock::setWallTicks(Date(2030, 5, 6).ticks());
  EXPECT_EQ(Date::now(), Date(2030, 5, 6));
  // The clock is shared, so the fixed time must be given up again before other tests read it.
  Clock::followWallClock();
  EXPECT_GT(Date::now(), Date(2024, 1, 1));
  EXPECT_THROW(Date(2023, 2, 29), std::out_of_range);
}

TEST(DatesTest, Parses) {
  Date date(2024, 3, 9, 9, 5, 3);
  for (const std::string& text :
       {date.text(), date.text("yyyy-MM-dd HH:mm:ss"), std::string(" 2024-3-9 9:5:3 ")})
    EXPECT_EQ(Date::parse(text), date) << text;
  EXPECT_EQ(Date::parse("2024-3-9"), Date(2024, 3, 9));
  EXPECT_EQ(Date::parse("3/9/2024 21:30"), Date(2024, 3, 9, 21, 30));
  // Date and time must be complete down to the minute, with hours below 24, a real day and a year
  // from 1 on. Slashes are for dates that begin with the month.
  for (const char* text : {"", "today", "2024", "2024-3", "2024-13-1", "2024-2-30", "2024-3-9 24:00",
                           "2024-3-9-1", "2024-3-9 9", "2024/3/9", "0-1-1"})
    EXPECT_EQ(Date::parse(text), std::nullopt) << text;
}

}  // namespace
