/*
 * Checks that a Slider clamps its value and tells only of real changes.
 */
#include "engine/ui/Slider.h"

#include "tests/support/CanvasTest.h"

namespace {

struct SliderTest : CanvasTest {};

TEST_F(SliderTest, ASliderKeepsItsValueBetweenItsEnds) {
  auto& slider = place("slider", canvas, {0, 0}, {200, 20}).add<Slider>();
  std::vector<float> told;
  slider.changed.add(canvas, [&](float value) { told.push_back(value); });
  slider.setMaximum(10);
  slider.setValue(12);
  slider.setValue(11);
  slider.setMaximum(5);
  slider.setValue(std::nanf(""));
  tap({50, 0});
  // 12 becomes 10, 11 changes nothing, and NaN becomes 0. The tap is at (50 + 100) / 200 of 5.
  EXPECT_THAT(told, testing::ElementsAre(10, 5, 0, 3.75f));
  slider.setMaximum(0);
  EXPECT_EQ(slider.share(), 0) << "an empty range";
}

}  // namespace
