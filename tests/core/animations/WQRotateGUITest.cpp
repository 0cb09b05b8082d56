/*
 * Turns a wheel step by step and measures the way it went by adding up signed changes, since the
 * angle itself wraps at 360.
 */
#include "core/animations/WQRotateGUI.h"

#include "tests/support/EngineTest.h"

namespace {

struct WQRotateGUITest : EngineTest {
  Object& object = Object::create("wheel");
  WQRotateGUI& wheel = object.add<WQRotateGUI>();

  // How far it turns in a second, in frames that are not noticed.
  float turned(float seconds) {
    float sum = 0, last = object.localEuler().z;
    for (int i = 0; i < int(seconds / 0.02f); ++i) {
      step();
      float now = object.localEuler().z;
      // From 359 to 1 the plain difference is -358; the remainder makes it 2. This holds while a
      // step turns less than half a round.
      sum += std::remainder(now - last, 360.f);
      last = now;
    }
    return sum;
  }
};

TEST_F(WQRotateGUITest, TurnsBothWays) {
  EXPECT_NEAR(turned(8), 800, 4);
  wheel.Speed = -100;
  EXPECT_NEAR(turned(8), -800, 4);
}

TEST_F(WQRotateGUITest, RestsWhereItIsTold) {
  EXPECT_EQ(wheel.RotateToAtLeastRound(90, 200), 450);
  EXPECT_NEAR(turned(5), 450, 0.1f);
  EXPECT_EQ(wheel.RotateToAtLeastRound(200, 200), 200);
  EXPECT_NEAR(turned(5), 110, 0.1f);
  // The sign of the speed picks the way round: from 200 up to 90 is 160 + 90 = 250 degrees, and
  // from 90 down to 30 is -60.
  wheel.RotateTo(90, 300);
  EXPECT_NEAR(turned(5), 250, 0.1f);
  wheel.RotateTo(30, -300);
  EXPECT_NEAR(turned(5), -60, 0.1f);
  wheel.RotateFree();
  EXPECT_GT(turned(1), 90);
  wheel.setEnabled(false);
  wheel.setEnabled(true);
  EXPECT_LT(object.localEuler().z, 140);
}

}  // namespace
