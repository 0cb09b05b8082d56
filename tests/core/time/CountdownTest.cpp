/*
 * Checks that waiting times survive a change of time zone. The fixture replaces the wall clock,
 * and the tests move it by hand: they start the waits, let time pass, switch the zone and compare
 * what is left. Because local time jumps with the zone while the waits must not, the seconds left
 * may shrink just by the time that really passed.
 */
#include "core/time/Countdown.h"

#include "engine/base/Clock.h"
#include "engine/storage/Preferences.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"

namespace {

// Zones are given to the clock in ticks.
constexpr std::int64_t kHour = 3600 * Clock::kTicksPerSecond;

struct CountdownTest : EngineTest {
  DataFolder player;
  CountdownTest() {
    Preferences::open();
    Clock::setZone(kHour);
  }
  // The clock is shared by the whole process; without this, later tests would run on the time set
  // here.
  ~CountdownTest() override { Clock::followWallClock(); }

  // Counts from the current local time, so a new zone must be set before this is called.
  static void pass(int seconds) { Clock::setWallTicks(Date::now().plusSeconds(seconds).ticks()); }
};

TEST_F(CountdownTest, WaitsGoOnWhenTheClockChangesItsZone) {
  const struct {
    const char* what;
    Date before, after;  // ten seconds apart
    double zone;         // the new one; it was 1
  } changes[] = {
      {"summer time begins", {2026, 3, 29, 1, 59, 55}, {2026, 3, 29, 3, 0, 5}, 2},
      {"it ends in a zone with half hours", {2026, 4, 5, 1, 59, 55}, {2026, 4, 5, 1, 30, 5}, 0.5},
      {"it ends at midnight", {2026, 10, 29, 23, 59, 55}, {2026, 10, 29, 23, 0, 5}, 0},
      {"a journey over the date line", {2026, 7, 1, 8}, {2026, 6, 30, 21, 0, 10}, -10},
      {"a journey back", {2026, 7, 1, 20}, {2026, 7, 2, 8, 0, 10}, 13}};
  for (const auto& [what, before, after, zone] : changes) {
    SCOPED_TRACE(what);
    Clock::setZone(kHour);
    // Starting 100 seconds early makes pass(100) arrive exactly at the moment before the change.
    Clock::setWallTicks(before.plusSeconds(-100).ticks());
    Countdown running("running", Store::Scrambled), ready("ready", Store::Scrambled);
    ClaimClock ship("ship");
    running.restart(300);
    ready.restart(60);
    ship.claim();
    pass(100);
    EXPECT_EQ(running.left(300), 200);
    // 60 - 100 is below zero, and the result stops at 0.
    EXPECT_EQ(ready.left(60), 0);

    Clock::setZone(std::int64_t(zone * double(kHour)));
    pass(10);
    EXPECT_EQ(Date::now(), after);
    EXPECT_EQ(running.left(300), 190);
    EXPECT_EQ(ready.left(60), 0) << "what is ready stays so";
    EXPECT_EQ(ship.left(), ClaimClock::kWaiting - 110);
  }
}

// Earlier versions counted by the clock itself.
TEST_F(CountdownTest, AWaitFromBeforeTheFirstStartGoesOn) {
  Clock::setWallTicks(Date(2026, 7, 1, 8).ticks());
  // The saved date is the end of the wait: from 8:00 to 8:02 leaves 120 of the 300 seconds.
  Saved<Date>("running", Store::Scrambled) = Date(2026, 7, 1, 8, 2);
  EXPECT_EQ(Countdown("running", Store::Scrambled).left(300), 120);
}

}  // namespace
