/*
 * Checks how stamina is spent, comes back with time, and is shown. A point returns after 300
 * seconds until there are 100, and the tests move the wall clock to see it happen. They also cover
 * what must not give points: a clock set back, a change of time zone, time spent above the limit,
 * and a new start. Reading the state is what credits the time passed, so tests read it once before
 * they begin to spend.
 */
#include "ui/levelmode/stamina/PhysicalSystem.h"

#include "engine/base/Clock.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"
#include "tests/support/StoreTest.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/levelmode/stamina/UI_Physical.h"

namespace {

using namespace std::string_literals;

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
  // The seconds add up from row to row. After 180 and 119 one second is missing, and the next one
  // brings point 91. Then 725 seconds are two points and 125 seconds, which leaves 175. The last
  // 3600 would bring twelve points, but stop at 100.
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

TEST_F(PhysicalSystemTest, AJourneyNeitherGivesNorTakesPoints) {
  state();
  PhysicalSystem::instance->costPhysicalPoint(50);
  // From zone -8 to 8 local time jumps 16 hours, which would be 192 points. Only the 600 seconds
  // that really passed may count, and they give two.
  for (int zone : {-8, 8}) {
    int before = state().first;
    Clock::setZone(zone * 3600 * Clock::kTicksPerSecond);
    pass(600);
    EXPECT_EQ(state(), std::pair(before + 2, 300)) << zone;
  }
}

TEST_F(PhysicalSystemTest, BoughtPointsStayAndNoStartCreditsTheSameTimeAgain) {
  state();
  EXPECT_TRUE(PhysicalSystem::instance->buyPhysicalByPoint(10));
  // Above 100 nothing comes back and nothing is lost. This time must not be saved up either: after
  // 60 are spent, 50 are left and 3600 seconds add just 12.
  pass(100000);
  EXPECT_EQ(state().first, 110);
  PhysicalSystem::instance->costPhysicalPoint(60);
  pass(3600);
  EXPECT_EQ(state().first, 62);
  // A second system reads the same store, as a new start would. It must find the time already
  // credited.
  PhysicalSystem nextStart;
  EXPECT_EQ(nextStart.getPhysicalPoint(), 62);
}

TEST_F(PhysicalSystemTest, VipsHaveNoEndOfIt) {
  state();
  PhysicalSystem::instance->costPhysicalPoint(60);
  give(803, 1);
  EXPECT_EQ(state().first, 100);
  EXPECT_FALSE(PhysicalSystem::instance->buyPhysicalByPoint(10));
  // Costs more than the 100 points shown, and still succeeds without taking any.
  EXPECT_TRUE(PhysicalSystem::instance->costPhysicalPoint(500));
  EXPECT_EQ(state().first, 100);
}

TEST_F(PhysicalSystemTest, ACounterShowsThePointsAndTheTimeUntilTheNext) {
  Object::create("levels").add<ModelLevelManager>();
  Object& canvas = Object::create("canvas");
  canvas.add<Canvas>();
  // The counter's fields are filled while it is inactive, because it writes its texts on
  // activation.
  Object& counter = Object::createInactive("counter", canvas);
  UI_Physical& shown = counter.add<UI_Physical>();
  shown.physicalPoint = Object::create("points", canvas).add<Text>();
  shown.remainTime = Object::create("time", canvas).add<Text>();
  shown.button = Object::createInactive("button", canvas);
  auto texts = [&] { return std::pair(shown.physicalPoint->text(), shown.remainTime->text()); };

  counter.setActive(true);
  EXPECT_EQ(texts(), std::pair("x100"s, ""s));
  PhysicalSystem::instance->costPhysicalPoint(43);
  // Of 300 seconds 112 have passed, which leaves 3:08. The second that runs in the frames below
  // makes it 3:07.
  pass(112);
  stepFor(1.1f);
  EXPECT_EQ(texts(), std::pair("x57"s, "3:07"s));
  EXPECT_FALSE(shown.button->isActive());
  PhysicalSystem::instance->buyPermanent();
  stepFor(1.1f);
  EXPECT_EQ(texts(), std::pair("无限"s, ""s));
  EXPECT_TRUE(shown.button->isActive());
}

}  // namespace
