/*
 * Runs shakes on a test object and checks that it ends at its place of rest, even when other code
 * has moved it meanwhile. One test moves the object and shortens the cycle while a shake component
 * runs; the other adds three kinds of shake to an inactive object, so that they begin together
 * when it is switched on.
 */
#include "core/tweens/TweenShake.h"

#include "tests/support/TweenTest.h"

namespace {

using testing::ElementsAre;

struct TweenShakeTest : TweenTest {};

TEST_F(TweenShakeTest, ShakesFollowWhoMoves) {
  TweenShakePosition& shake = object.add<TweenShakePosition>();
  shake.cycleTime = 1;
  stepFor(0.8f);
  object.setLocalPosition({100, 0, 0});
  stepFor(0.9f);
  EXPECT_EQ(object.localPosition(), Vec3(100, 0, 0));
  shake.cycleTime = 0.1f;  // shorter than a shake
  stepFor(5);
  // From here no new cycle follows, so after another second the object must stand exactly at its
  // new place.
  shake.oneTime = true;
  stepFor(1);
  EXPECT_EQ(object.localPosition(), Vec3(100, 0, 0));
}

TEST_F(TweenShakeTest, ShakesReturnToRest) {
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
