#include "core/saved/DayNumbers.h"

#include "core/saved/MD5Code.h"
#include "engine/base/Clock.h"
#include "engine/storage/Preferences.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"

namespace {

struct DayNumbersTest : EngineTest {
  DataFolder player;
  DayNumbers numbers{"numbers"};

  DayNumbersTest() { Preferences::open(); }
  ~DayNumbersTest() override { Clock::followWallClock(); }

  bool areOf(const Date& day) {
    Clock::setWallTicks(day.ticks());
    return numbers.areOfToday();
  }
};

TEST_F(DayNumbersTest, TheyCountOnOneDayOnly) {
  EXPECT_FALSE(areOf({2024, 3, 9}));
  numbers.save({15, 1});
  EXPECT_EQ(MD5Code::Decode(Preferences::getText("numbers")), "9_15_1_2024-3-9");
  EXPECT_TRUE(areOf({2024, 3, 9, 23, 59}));
  EXPECT_TRUE(areOf({2024, 3, 8, 18})) << "after a journey to the west";
  for (Date other : {Date(2024, 3, 10), {2024, 3, 7}, {2024, 4, 9}, {2025, 3, 9}}) EXPECT_FALSE(areOf(other));
  EXPECT_EQ(numbers.at(1), 15);
  EXPECT_EQ(numbers.at(2), 1);
}

// It has only the day of the month.
TEST_F(DayNumbersTest, WhatAnEarlierVersionHasSavedCanBeOfTodayOnce) {
  struct {
    Date firstRead;
    bool isOfToday;
  } cases[] = {{{2024, 3, 9}, true}, {{2024, 3, 10}, false}, {{2024, 3, 8}, false}, {{2024, 3, 19}, false}};
  for (const auto& [firstRead, isOfToday] : cases) {
    SCOPED_TRACE(firstRead.text());
    Preferences::setText("numbers", MD5Code::Encode("9_15_1"));
    EXPECT_EQ(areOf(firstRead), isOfToday);
    EXPECT_EQ(areOf(firstRead), isOfToday);
    EXPECT_FALSE(areOf({2024, 4, 9}));
    EXPECT_EQ(numbers.at(1), 15);
  }
  Preferences::setText("numbers", MD5Code::Encode("-1_0_0"));
  EXPECT_FALSE(areOf({2024, 3, 1}));
}

}  // namespace
