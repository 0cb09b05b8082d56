/*
 * Steps a tween by hand and compares the values it hands to its update listeners with exact lists.
 * The first test covers passes, repeats and reversal; the second covers curves and tweens that
 * remove themselves.
 */
#include "core/tweens/Tween.h"

#include "tests/support/TweenTest.h"

namespace {

using testing::ElementsAre;

TEST_F(TweenTest, PassesEndWithTheirEndValue) {
  Tween& tween = object.add<Tween>();
  std::vector<float> values;
  int runs = 0;
  tween.OnUpdate.add(object, [&](float value) { values.push_back(std::round(value * 100) / 100); });
  // The listener decides through its reference whether another pass follows: true after the first
  // run, false after the second.
  tween.OnComplete.add(object, [&](bool& runsAgain) { runsAgain = ++runs < 2; });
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
  // Times 2 to 4 and values 10 to 30 are both mapped to 0 to 1, so four steps in 0.08 seconds give
  // quarters. The empty curve after it changes nothing.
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

}  // namespace
