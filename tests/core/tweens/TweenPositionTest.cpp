/*
 * Checks a slide that brings an object from below to its own place whenever it is shown. The place
 * is remembered from the first start, so hiding the object halfway does not change the goal. The
 * events tell how often a slide began and how often it arrived.
 */
#include "core/tweens/TweenPosition.h"

#include "core/tweens/TweenPop.h"
#include "tests/support/TweenTest.h"

namespace {

using testing::ElementsAre;

struct TweenPositionTest : TweenTest {};

TEST_F(TweenPositionTest, SlidesInAtEveryShow) {
  object.setActive(false);
  object.setLocalPosition({5, 6, 0});
  TweenPosition& slide = object.add<TweenPosition>();
  slide.delayTime = 0.1f;
  slide.m_eventStart.add(object, [] { Journal::note("start"); });
  slide.m_eventComplete.add(object, [] { Journal::note("complete"); });
  object.setActive(true);
  // The start is a fixed point, not an offset from (5, 6, 0).
  EXPECT_EQ(object.localPosition(), Vec3(0, -1280, 0));
  // Past the delay but before the arrival, so the first slide notes its start without completing.
  stepFor(0.3f);
  object.setActive(false);
  object.setActive(true);
  stepFor(2);
  EXPECT_EQ(object.localPosition(), Vec3(5, 6, 0));
  EXPECT_THAT(Journal::take(), ElementsAre("start", "start", "complete"));

  Object& middle = Object::create("middle");
  middle.add<TweenPosition>();
  stepFor(0.1f);
  middle.setActive(false);
  middle.setActive(true);
  stepFor(2);
  EXPECT_EQ(middle.localPosition(), Vec3(0)) << "not where the first slide was cut off";
}

TEST_F(TweenPositionTest, PanelsMayStartThemBeforeTheyAreShown) {
  object.setActive(false);
  object.setLocalScale(Vec3(2));
  object.setLocalPosition({5, 6, 0});
  // Both are started while the object is hidden; showing it must not take their starting pose for
  // the goal.
  object.add<TweenPop>().init();
  object.add<TweenPosition>().init();
  object.setActive(true);
  stepFor(2);
  EXPECT_EQ(object.localScale(), Vec3(2));
  EXPECT_EQ(object.localPosition(), Vec3(5, 6, 0));
}

}  // namespace
