/*
 * Checks smooth paths through given points and Bezier curves, both followed by a parameter from 0
 * to 1, along with the length of a path.
 */
#include "core/toolkit/Curves.h"

#include <gtest/gtest.h>

namespace {

using namespace Curves;

TEST(CurvesTest, PathsGoThroughTheirPoints) {
  const std::vector<Vec3> points{{0, 0, 0}, {10, 0, 0}, {10, 0, 10}, {0, 0, 10}};
  auto curve = path(points);
  // Four points leave three equal steps of the parameter, so point i lies at i / 3.
  for (int i = 0; i < 4; ++i) EXPECT_LT(length(onPath(curve, i / 3.f) - points[i]), 1e-4f) << i;
  EXPECT_EQ(onPath(curve, 2), points.back());
  // The closed square has straight sides of 40 in total; the curve bulges beyond them.
  EXPECT_NEAR(pathLength(points, true), 42.03f, 0.01f);
  EXPECT_NEAR(pathLength({{0, 0, 0}, {10, 0, 0}}, false), 10, 1e-4f);
}

TEST(CurvesTest, PathsMayBeNowhere) {
  EXPECT_EQ(pathLength({}, true), 0);
  EXPECT_EQ(pathLength({kUp, kUp, kUp}, false), 0);
  EXPECT_EQ(onPath(path({kUp}), 0.3f), kUp);
  EXPECT_EQ(onPath(path({kUp, kUp}), 0.3f), kUp);
}

TEST(CurvesTest, BezierCurvesLeanToTheirInnerPoints) {
  EXPECT_EQ(onBezier({{0, 0, 0}, {4, 0, 0}}, 0.25f), Vec3(1, 0, 0));
  // At the middle the weights are 1/4, 1/2 and 1/4: y = 4 / 2 = 2.
  EXPECT_EQ(onBezier({{0, 0, 0}, {2, 4, 0}, {4, 0, 0}}, 0.5f), Vec3(2, 2, 0));
  EXPECT_EQ(onBezier({{0, 0, 0}, {2, 4, 0}, {3, 3, 3}, {4, 0, 0}}, 1), Vec3(4, 0, 0));
}

}  // namespace
