/*
 * Hides the neighbour of a button and checks that the button moves to the middle of both places,
 * (-100 + 140) / 2 = 20, and back.
 */
#include "ui/shell/widgets/MiddleWhenAlone.h"

#include "tests/support/CanvasTest.h"

namespace {

using MiddleWhenAloneTest = CanvasTest;

TEST_F(MiddleWhenAloneTest, AButtonGoesToTheMiddleAndBack) {
  Object &left = place("left", canvas, {-100, 20}, {80, 40}),
         &right = place("right", canvas, {140, 20}, {80, 40});
  left.add<MiddleWhenAlone>().other = right;
  // The second false must not move it again from its new place.
  for (auto [isShown, x] : {std::pair(true, -100), {false, 20}, {false, 20}, {true, -100}}) {
    right.setActive(isShown);
    step();
    EXPECT_EQ(left.localPosition(), Vec3(float(x), 20, 0));
  }
  right.setActive(false);
  // Something else now fills the gap, so the button stays.
  left.get<MiddleWhenAlone>()->instead = place("instead of it", canvas, {140, 20}, {80, 40});
  step();
  EXPECT_EQ(left.localPosition(), Vec3(-100, 20, 0));
}

}  // namespace
