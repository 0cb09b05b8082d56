#include "core/saved/DayValues.h"

#include "core/saved/PlayerUtils.h"
#include "engine/base/Clock.h"
#include "engine/storage/Preferences.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"

namespace {

struct DayValuesTest : EngineTest {
  DataFolder player;
  DayValuesTest() { Preferences::open(); }
  ~DayValuesTest() override { Clock::followWallClock(); }
};

TEST_F(DayValuesTest, CountsBeginAnewAtMidnight) {
  Clock::setWallTicks(Date(2024, 3, 7, 23, 59, 30).ticks());
  EXPECT_EQ(GameHelper::getCountToday("free", 3), 3);
  GameHelper::saveCountToday("free", 1);
  EXPECT_EQ(GameHelper::getCountToday("free", 3), 1);
  EXPECT_EQ(PlayerUtils::GetInt("2024-3-7 free", 0), 1);
  Clock::setWallTicks(Date(2024, 3, 8).ticks());
  EXPECT_EQ(GameHelper::getCountToday("free", 3), 3);
}

TEST_F(DayValuesTest, TheFirstMomentStays) {
  Date first(2024, 3, 7, 9, 5, 3);
  EXPECT_EQ(GameHelper::getTimeByKey("start", first.plusSeconds(0.4)), first);
  EXPECT_EQ(PlayerUtils::GetString("start", ""), "2024-3-7 9:5:3");
  EXPECT_EQ(GameHelper::getTimeByKey("start", Date(2025, 1, 1)), first);
}

}  // namespace
