/*
 * Turns the wheel without a picture, one step at a time, and checks that it stops exactly on the
 * sector asked for, without a visible jump and in good time.
 */
#include "ui/events/wheel/WheelSpin.h"

#include <gtest/gtest.h>

namespace {

// How many steps it takes, and how far the wheel jumps in the last one.
struct Way {
  int steps = 0;
  float jump = 0;
};

Way spinTo(WheelSpin& spin, int sector) {
  Way way;
  float before = 0;
  spin.start();
  // The limit ends the loop for a wheel that would not stop.
  while (spin.isTurning() && ++way.steps < 2000) {
    if (spin.mustChoose()) spin.stopAt(sector);
    before = spin.angle();
    spin.step();
    EXPECT_TRUE(!spin.isTurning() || spin.angle() >= before) << "it never turns back";
  }
  // Measured the short way round: from 359.8 to 0.1 degrees is 0.3, not -359.7.
  way.jump = std::remainder(spin.angle() - before, 360.f);
  return way;
}

TEST(WheelSpinTest, FromEverySectorItComesToRestSoftlyOnEveryOther) {
  for (int from = 0; from < WheelSpin::kSectors; ++from)
    for (int to = 0; to < WheelSpin::kSectors; ++to) {
      SCOPED_TRACE(testing::Message() << from << " to " << to);
      WheelSpin spin;
      spinTo(spin, from);
      Way way = spinTo(spin, to);
      // Sectors are 45 degrees wide and stop at their middle; sector 3 rests at 337.5 - 135 =
      // 202.5.
      EXPECT_EQ(spin.angle(), 337.5f - 45 * float(to));
      EXPECT_LT(std::abs(way.jump), 0.5f) << "nobody sees it jump";
      EXPECT_GE(way.steps, 60 * 2.5f);
      EXPECT_LE(way.steps, 60 * 5.5f);
    }
}

TEST(WheelSpinTest, ASlowWheelArrivesToo) {
  for (float speed : {5.f, 30.f, 45.f, 400.f}) {
    SCOPED_TRACE(speed);
    WheelSpin spin;
    spin.RotMaxSpeed = speed;
    EXPECT_LT(spinTo(spin, 3).steps, 1500);
    EXPECT_EQ(spin.angle(), 202.5f);
  }
}

}  // namespace
