/*
 * Checks the geometry, curve, equation and smoothing helpers against values that can be worked out
 * by hand. Many cases sit at the edges: lines of no length, parameters beyond 1, equations without
 * a solution, and targets that cannot be caught. Functions that may fail report it by an empty
 * result or by false.
 */
#include "core/toolkit/MathUtils.h"

#include <gtest/gtest.h>

#include "engine/base/Random.h"

namespace {

using namespace MathUtils;

TEST(MathUtilsTest, Lines) {
  // Without y the point is (5, 3) beside a line from (0, 0) to (10, 0), so the heights 5 and 100
  // do not matter.
  EXPECT_FLOAT_EQ(ProjectPointToLineSegmentIgnoringYAndReturnT({0, 0, 0}, {10, 5, 0}, {5, 100, 3}), 0.5f);
  float t;
  EXPECT_EQ(ProjectPointToLineSegment({0, 0, 0}, {10, 0, 0}, {15, 1, 0}, t), Vec3(10, 0, 0));
  // The parameter comes back as 15 / 10, although the point itself was held at the end of the
  // line.
  EXPECT_FLOAT_EQ(t, 1.5f);
  EXPECT_EQ(ProjectPointToLineSegmentWithoutClamping({0, 0, 0}, {10, 0, 0}, {15, 1, 0}), Vec3(15, 0, 0));
  EXPECT_EQ(ProjectPointToLineSegment(kUp, kUp, {15, 1, 0}, t), kUp) << "a line of no length";
  EXPECT_EQ(ProjectPointToLineSegmentIgnoringYWithoutClamping(kUp, kUp, {15, 1, 0}), kUp);
  // Both pairs lie on the same line, where no single crossing exists; the result is halfway
  // between their first points, 0 and 2.
  EXPECT_EQ(LineIntersection({0, 0, 0}, {9, 9, 9}, {2, 2, 2}, {7, 7, 7}), Vec3(1));
}

TEST(MathUtilsTest, Planes) {
  EXPECT_FLOAT_EQ(PointPlaneDistance({0, 5, 0}, kUp, {7, 2, 7}), 3);
  EXPECT_EQ(PointPlaneProjection({1, 5, 0}, kUp, {7, 2, 7}), Vec3(1, 2, 0));
  // A height of 5 mirrored at 2 becomes 2 * 2 - 5 = -1.
  EXPECT_EQ(
      transformPoint(CalculateReflectionMatrix(PlaneEquation(kUp, {0, 2, 0})), {1, 5, 3}), Vec3(1, -1, 3));
}

TEST(MathUtilsTest, CurvesMeetTheirEnds) {
  Vec3 a(0), b(3, 0, 0), c(6, 3, 0), d(9, 0, 3);
  for (int end : {0, 1}) {
    EXPECT_EQ(BezierInterpolation(a, b, c, end), end ? c : a);
    // This curve runs between the two middle points; the outer ones just shape it.
    EXPECT_EQ(CubicInterpolation(a, b, c, d, end), end ? c : b);
    EXPECT_EQ(CubicHermitSpline(a, b, d, c, end), end ? d : a);
  }
  EXPECT_EQ(BezierDeCasteljau(a, b, c, d, 1.5f), d);
  // Lerp goes on past the end, 10 * 1.5, whereas the curve above stops there.
  EXPECT_EQ(Lerp(0.f, 10.f, 1.5f), 15);
  // Channels are cut to whole numbers: 127.5 becomes 127 and 0.5 becomes 0.
  EXPECT_EQ(Lerp(Rgba8{10, 0, 255, 255}, Rgba8{250, 1, 0, 255}, 0.5f), (Rgba8{130, 0, 127, 255}));
}

TEST(MathUtilsTest, Quadratics) {
  // With all factors zero every x is a solution, and 0 is returned; 1 = 0 has none.
  EXPECT_EQ(SolveQuadratic(0, 0, 0), Vec2(0));
  EXPECT_EQ(SolveQuadratic(0, 0, 1), std::nullopt);
  // A single root, 4 / 2, fills both components.
  EXPECT_EQ(SolveQuadratic(0, 2, -4), Vec2(2));
  EXPECT_EQ(SolveQuadratic(1, 0, -4), Vec2(-2, 2));
  EXPECT_EQ(SolveQuadratic(1, 0, 4), std::nullopt);
}

TEST(MathUtilsTest, ShotsMeetMovingTargets) {
  Vec3 aim;
  ASSERT_TRUE(CalculateIntersection(Vec3(0), {10, 0, 0}, {0, 0, 3}, 5, aim));
  EXPECT_NEAR(length(aim) / 5, aim.z / 3, 1e-4) << "both arrive at once";
  // The target flees at 6 from a shot of speed 5, so they do not meet, and aim is reset to zero.
  EXPECT_FALSE(CalculateIntersection(Vec3(0), {10, 0, 0}, {6, 0, 0}, 5, aim));
  EXPECT_EQ(aim, Vec3(0));
  Vec2 flat;
  EXPECT_TRUE(CalculateIntersection(Vec2(0), {10, 0}, {-1, 0}, 4, flat));
  // They close in at 4 + 1 and meet after 10 / 5 = 2 seconds, at 4 * 2 = 8.
  EXPECT_FLOAT_EQ(flat.x, 8);
}

TEST(MathUtilsTest, TurningAndEasing) {
  EXPECT_NEAR(AngleSigned(kRight, kForward, kUp), -90, 1e-3);
  Quat turn = Quat::fromEuler({0, 90, 0});
  EXPECT_TRUE(sameRotation(RotateTowards(Quat::none(), turn, 30), Quat::fromEuler({0, 30, 0})));
  // A limit above the remaining 90 degrees must not turn too far.
  EXPECT_TRUE(sameRotation(RotateTowards(Quat::none(), turn, 300), turn));
  EXPECT_EQ(RotateTowards(Quat::none(), turn, 0), Quat::none());

  float value = 0, speed = 0, before = 0;
  // The value of the last step is copied after the body, so the checks compare two neighbouring
  // steps. 100 steps of 0.02 make 2 seconds, ten times the smoothing time.
  for (int i = 0; i < 100; ++i, before = value) {
    value = SmoothDamp(value, 10, speed, 0.2f, 1000, 0.02f);
    EXPECT_GE(value, before);
    EXPECT_LE(value, 10);
  }
  EXPECT_NEAR(value, 10, 0.01);
  EXPECT_NEAR(InvSqrt(16), 0.25f, 0.001);
}

TEST(MathUtilsTest, ShufflesAllNumbers) {
  // A fixed seed keeps the order repeatable, so the check that it is unsorted cannot fail by
  // chance.
  Random::seed(5);
  std::vector<int> numbers = RandomArrayInRange(3, 40);
  EXPECT_FALSE(std::is_sorted(numbers.begin(), numbers.end()));
  std::sort(numbers.begin(), numbers.end());
  // The upper bound is left out: 40 - 3 = 37 numbers, 3 to 39.
  for (int i = 0; i < 37; ++i) EXPECT_EQ(numbers.at(i), i + 3);
  EXPECT_TRUE(RandomArrayInRange(5, 5).empty());
}

}  // namespace
