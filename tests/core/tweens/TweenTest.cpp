#include "core/tweens/Tween.h"

#include "core/tweens/TweenPop.h"
#include "core/tweens/TweenPosition.h"
#include "core/tweens/TweenShake.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

// A wait ends with the frame after it.
auto about(float seconds) {
  return testing::FloatNear(seconds, 0.11f);
}

struct TweenTest : EngineTest {
  Object& object = Object::create("button");

  // The times at which something is out of its place again, after having stood there.
  template <class Moved>
  std::vector<float> starts(float seconds, Moved moved) {
    std::vector<float> times;
    bool was = moved();
    for (int frame = 1; frame <= int(seconds / 0.02f); ++frame) {
      step();
      if (!was && moved()) times.push_back(frame * 0.02f);
      was = moved();
    }
    return times;
  }
};

TEST_F(TweenTest, PassesEndWithTheirEndValue) {
  Tween& tween = object.add<Tween>();
  std::vector<float> values;
  int runs = 0;
  tween.OnUpdate.add(object, [&](float value) { values.push_back(std::round(value * 100) / 100); });
  tween.OnComplete.add(object, [&] {
    if (++runs < 2) tween.Play();
  });
  tween.SetDuration(0.04f);
  step(5);
  EXPECT_THAT(values, ElementsAre());
  tween.Play();
  step(8);
  EXPECT_THAT(std::exchange(values, {}), ElementsAre(0, 0.5f, 1, 0.5f, 1))
      << "a pass begins in the frame that ended one";
  EXPECT_EQ(runs, 2);

  tween.Revert = true;
  tween.RepeatTimes = 0;
  tween.Play();
  step(6);
  EXPECT_THAT(values, ElementsAre(1, 0.5f, 0, 1, 0.5f, 0)) << "without an end, each pass is whole";
  EXPECT_EQ(runs, 2);
}

TEST_F(TweenTest, AnyCurveFits) {
  Curve rise{.keys = {{2, 10, 0, 10}, {4, 30, 10, 0}}};
  Tween& tween = object.add<Tween>();
  std::vector<float> values;
  tween.OnUpdate.add(object, [&](float value) { values.push_back(std::round(value * 100) / 100); });
  tween.SetCurve(rise, 0.08f);
  tween.SetCurve({}, 0);
  tween.Play();
  step(5);
  EXPECT_THAT(values, ElementsAre(0, 0.25f, 0.5f, 0.75f, 1));

  Tween::AutoManagerTween(object, 0.02f, rise).Play();
  EXPECT_EQ(object.getAll<Tween>().size(), 2);
  step(3);
  EXPECT_EQ(object.getAll<Tween>().size(), 1);
}

TEST_F(TweenTest, PopsComeAgain) {
  object.setActive(false);
  object.setLocalScale(Vec3(2));
  TweenPop& pop = object.add<TweenPop>();
  pop.delay = 0.5f;
  pop.oneTime = false;
  auto isSmall = [&] { return object.localScale().x < 1.5f; };
  object.setActive(true);
  EXPECT_THAT(starts(10.5f, isSmall), ElementsAre(about(0.5f), about(5), about(9.5f)));
  EXPECT_EQ(object.localScale(), Vec3(2));
  pop.setEnabled(false);
  EXPECT_THAT(starts(6, isSmall), ElementsAre());
  pop.setEnabled(true);
  EXPECT_THAT(starts(1, isSmall), ElementsAre(about(0.5f)));
  pop.init(0.1f);
  EXPECT_EQ(object.localScale(), Vec3(2));
  EXPECT_THAT(starts(1, isSmall), ElementsAre(about(0.1f)));
}

TEST_F(TweenTest, SlidesInAtEveryShow) {
  object.setActive(false);
  object.setLocalPosition({5, 6, 0});
  TweenPosition& slide = object.add<TweenPosition>();
  slide.delayTime = 0.1f;
  slide.m_eventStart.add(object, [] { Journal::note("start"); });
  slide.m_eventComplete.add(object, [] { Journal::note("complete"); });
  object.setActive(true);
  EXPECT_EQ(object.localPosition(), Vec3(0, -1280, 0));
  stepFor(0.3f);
  object.setActive(false);
  object.setActive(true);
  stepFor(2);
  EXPECT_EQ(object.localPosition(), Vec3(5, 6, 0));
  EXPECT_THAT(Journal::take(), ElementsAre("start", "start", "complete"));
}

TEST_F(TweenTest, PanelsMayStartThemBeforeTheyAreShown) {
  object.setActive(false);
  object.setLocalScale(Vec3(2));
  object.setLocalPosition({5, 6, 0});
  object.add<TweenPop>().init();
  object.add<TweenPosition>().init();
  object.setActive(true);
  stepFor(2);
  EXPECT_EQ(object.localScale(), Vec3(2));
  EXPECT_EQ(object.localPosition(), Vec3(5, 6, 0));
}

TEST_F(TweenTest, ShakesFollowWhoMoves) {
  TweenShakePosition& shake = object.add<TweenShakePosition>();
  shake.cycleTime = 1;
  stepFor(0.8f);
  object.setLocalPosition({100, 0, 0});
  stepFor(0.9f);
  EXPECT_EQ(object.localPosition(), Vec3(100, 0, 0));
  shake.cycleTime = 0.1f;  // shorter than a shake
  stepFor(5);
  shake.oneTime = true;
  stepFor(1);
  EXPECT_EQ(object.localPosition(), Vec3(100, 0, 0));
}

TEST_F(TweenTest, ShakesReturnToRest) {
  object.setActive(false);
  object.setLocalPosition({100, 0, 0});
  object.add<TweenShakePosition>();
  object.add<TweenShakeRotation>().oneTime = true;
  object.add<TweenShakeScale>().m_event.add(object, [] { Journal::note("shaken"); });
  object.setActive(true);
  auto isAway = [&] { return object.localPosition() != Vec3(100, 0, 0); };
  auto isTurned = [&] { return !sameRotation(object.localRotation(), Quat::none()); };
  auto times = starts(5, isAway);
  ASSERT_GE(times.size(), 2);
  EXPECT_NEAR(times.front(), 0.2f, 0.11f);
  EXPECT_NEAR(times.back(), 4.3f, 0.3f);
  EXPECT_THAT(starts(5, isTurned), ElementsAre()) << "once was enough";
  EXPECT_EQ(Journal::take().size(), 3);
  object.setActive(false);
  stepFor(2);
  EXPECT_EQ(object.localPosition(), Vec3(100, 0, 0));
  EXPECT_EQ(object.localScale(), Vec3(1));
}

}  // namespace
