/*
 * Slides a text with an image in from the left and out again, and checks its place and alpha at
 * chosen times. The object stays inactive until a test has made its settings and shows it.
 */
#include "core/animations/WQTextSlideIn.h"

#include "tests/support/CanvasTest.h"

namespace {

using STATUS = WQTextSlideIn::STATUS;

struct WQTextSlideInTest : CanvasTest {
  WQTextSlideInTest() {
    slide.startPos = {-100, 0, 0};
    slide.timeCount = 1;
  }
  float x() const { return object.localPosition().x; }
  float alpha() const { return object.get<Image>()->alpha(); }

  Object& object = place("Text", canvas, {0, 0}, {10, 10});
  // The object is switched off before the component is added, so that the component is not enabled
  // before startPos and timeCount are set.
  WQTextSlideIn& slide = (object.setActive(false), object.add<WQTextSlideIn>());
};

TEST_F(WQTextSlideInTest, ArrivesInTime) {
  slide.mSlideMode = WQTextSlideIn::SLIDEMODE::DISTANCE;
  slide.startOnEnable = true;
  slide.timeToStart = 0.3f;
  object.setActive(true);
  stepFor(0.2f);
  EXPECT_EQ(x(), -100);
  EXPECT_EQ(alpha(), 0);
  stepFor(0.6f);
  // Of 0.8 seconds 0.3 were waiting, so half of the run is over. The slide speeds up: 0.5 squared
  // is 0.25, which gives -75 and an alpha of 0.25.
  EXPECT_NEAR(x(), -75, 4);
  EXPECT_NEAR(alpha(), 0.25f, 0.04f);
  stepFor(0.6f);
  EXPECT_EQ(x(), 0);
  EXPECT_EQ(alpha(), 1);
  EXPECT_EQ(slide.status(), STATUS::Show);
  slide.startOutro();
  stepFor(1.5f);
  EXPECT_EQ(x(), -100);
  EXPECT_EQ(alpha(), 0);
  EXPECT_FALSE(slide.isEnabled());
}

TEST_F(WQTextSlideInTest, AnIdleOneCanBeStarted) {
  slide.startSpeed = slide.maxSpeed = 1;
  object.setActive(true);
  EXPECT_FALSE(slide.isEnabled());
  slide.startIntro();
  // With equal start and top speed the slide is even, so half the time is half the way.
  stepFor(0.5f);
  EXPECT_NEAR(x(), -50, 3);
  stepFor(1);
  EXPECT_EQ(x(), 0);
  slide.startOutro();
  stepFor(0.5f);
  EXPECT_EQ(x(), 0) << "it waits, and then jumps";
  stepFor(1);
  EXPECT_EQ(x(), -100);
}

}  // namespace
