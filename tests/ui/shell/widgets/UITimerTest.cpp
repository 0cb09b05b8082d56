/*
 * Runs countdowns from a date that the fixture sets and checks their text and their callbacks. The
 * destructor lets the Clock follow the real time again, so that later tests do not get the set
 * date.
 */
#include "ui/shell/widgets/UITimer.h"

#include "engine/base/Clock.h"
#include "tests/support/CanvasTest.h"

namespace {

struct UITimerTest : CanvasTest {
  Object& label = Object::create("label", &canvas);
  UITimer& timer = label.add<UITimer>();
  UITimerTest() {
    timer.m_textTime = label.add<Text>();
    Clock::setWallTicks(Date(2024, 3, 7).ticks());
  }
  ~UITimerTest() override { Clock::followWallClock(); }

  // The extra half second keeps the first text from dropping at once: 3725.5 seconds show as 3725.
  // With isNew false, a countdown that is running goes on.
  std::string start(int seconds, TypeTimer type, bool isNew = true) {
    timer.init(
        {timer, [] { Journal::note("over"); }}, {}, Date::now().plusSeconds(seconds + 0.5), type, isNew);
    return timer.m_textTime->text();
  }
};

TEST_F(UITimerTest, ShowsWhatIsLeft) {
  EXPECT_EQ(start(3725, TypeTimer::Minuts_Seconds), "62:05");
  EXPECT_EQ(start(3725, TypeTimer::Hours_Minuts_Seconds), "01:02:05");
  EXPECT_EQ(start(3725, TypeTimer::Seconds), "3725");
  EXPECT_EQ(start(10, TypeTimer::Seconds, false), "3725") << "the first countdown still runs";
}

TEST_F(UITimerTest, GoesOnWhenSummerTimeEnds) {
  start(3725, TypeTimer::Minuts_Seconds);
  // Sets the zone one hour behind the present one. The wall clock jumps, but the countdown loses
  // just the 5 seconds: 3720.5 are left, which is 62:00.
  Clock::setZone(Clock::wallTicks() - Clock::utcTicks() - 3600 * Clock::kTicksPerSecond);
  stepFor(5);
  EXPECT_EQ(timer.m_textTime->text(), "62:00");
}

TEST_F(UITimerTest, CallsEverySecondOnceItIsOver) {
  start(1, TypeTimer::Seconds);
  stepFor(1.4f);
  EXPECT_THAT(Journal::take(), testing::IsEmpty());
  // The countdown takes 1.5 seconds and 3.4 have passed by now, so the calls came at 1.5 and 2.5.
  stepFor(2);
  EXPECT_THAT(Journal::take(), testing::ElementsAre("over", "over"));
  EXPECT_EQ(timer.m_textTime->text(), "0");
  timer.StopTime();
  stepFor(2);
  EXPECT_THAT(Journal::take(), testing::IsEmpty());
}

TEST_F(UITimerTest, ShowsEachSecondWhenFramesComeLate) {
  std::vector<int> shown;
  for (double length : {60.9, 60.01}) {
    shown.clear();
    timer.init({}, {timer, [&](int left) { shown.push_back(left); }}, Date::now().plusSeconds(length),
               TypeTimer::Seconds, true);
    while (shown.back() > 0) step(1, 0.033f);
    auto isGap = [](int one, int next) { return next != one - 1; };
    EXPECT_TRUE(std::ranges::adjacent_find(shown, isGap) == shown.end()) << testing::PrintToString(shown);
  }
}

}  // namespace
