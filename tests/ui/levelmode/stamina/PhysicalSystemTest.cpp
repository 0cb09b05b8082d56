#include "ui/levelmode/stamina/PhysicalSystem.h"

#include "engine/base/Clock.h"
#include "tests/support/StoreTest.h"
#include "ui/levelmode/levels/ModelLevelManager.h"

namespace {

struct PhysicalSystemTest : StoreTest {
  PhysicalSystemTest() : StoreTest({2, 240, 803, 1150}) { Clock::setWallTicks(Date(2024, 3, 7, 12).ticks()); }

  static void pass(int seconds) { Clock::setWallTicks(Date::now().plusSeconds(seconds).ticks()); }
  // The number of points, with the seconds until the next one.
  static std::pair<int, int> state() {
    PhysicalSystem& stamina = *PhysicalSystem::instance;
    return {stamina.getPhysicalPoint(), stamina.getPhysicalRecoverRemainTime()};
  }
};

TEST_F(PhysicalSystemTest, PointsComeBackUntilItIsFull) {
  EXPECT_EQ(state(), std::pair(100, 300));
  EXPECT_TRUE(PhysicalSystem::instance->costPhysicalPoint(10));
  const struct {
    int seconds, points, rest;
  } steps[] = {{180, 90, 120}, {119, 90, 1}, {1, 91, 300}, {725, 93, 175}, {3600, 100, 300}};
  for (auto [seconds, points, rest] : steps) {
    pass(seconds);
    EXPECT_EQ(state(), std::pair(points, rest)) << "after " << seconds;
  }
  PhysicalSystem::instance->costPhysicalPoint(1);
  pass(-3600);
  EXPECT_EQ(state().first, 99) << "a clock that was set back brings nothing";
}

TEST_F(PhysicalSystemTest, BoughtPointsStayAndNoStartCreditsTheSameTimeAgain) {
  state();
  EXPECT_TRUE(PhysicalSystem::instance->buyPhysicalByPoint(10));
  pass(100000);
  EXPECT_EQ(state().first, 110);
  PhysicalSystem::instance->costPhysicalPoint(60);
  pass(3600);
  EXPECT_EQ(state().first, 62);
  PhysicalSystem nextStart;
  EXPECT_EQ(nextStart.getPhysicalPoint(), 62);
}

TEST_F(PhysicalSystemTest, VipsHaveNoEndOfIt) {
  state();
  PhysicalSystem::instance->costPhysicalPoint(60);
  give(803, 1);
  EXPECT_EQ(state().first, 100);
  EXPECT_FALSE(PhysicalSystem::instance->buyPhysicalByPoint(10));
  EXPECT_TRUE(PhysicalSystem::instance->costPhysicalPoint(500));
  EXPECT_EQ(state().first, 100);
}

}  // namespace
