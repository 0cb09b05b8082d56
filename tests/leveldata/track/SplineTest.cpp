#include "leveldata/mesh/Spline.h"

#include "tests/support/EngineTest.h"

namespace {

struct SplineTest : EngineTest {
  SplineTest() {
    for (int i = 0; i < 4; ++i) {
      Object& node = Object::create("node");
      node.setPosition({0, 0, i * 10.f});
      node.setEuler({0, i * 10.f, 0});
      spline.nodes.push_back(&node);
    }
    // Called after all nodes are in, because the lengths are taken from them. The spline itself
    // exists already: members are initialised before the constructor's body runs.
    spline.Init();
  }
  Spline& spline = Object::create("spline").add<Spline>();
};

TEST_F(SplineTest, ByLineDistance) {
  EXPECT_FLOAT_EQ(spline.lengthTotal, 30);
  SplineTrackInfo start = spline.GetPointAtLineDistance(0), on = spline.GetPointAtLineDistance(12);
  EXPECT_EQ(start.position.z, 0);
  EXPECT_EQ(start.wayPointIndex, 0);
  EXPECT_FLOAT_EQ(on.position.z, 12);
  EXPECT_EQ(on.wayPointIndex, 1);
  // 12 passes node 1 at 10 and leaves 2 within the next stretch.
  EXPECT_FLOAT_EQ(on.deltaDistance, 2);
  EXPECT_FLOAT_EQ(spline.GetPointAtLineDistance(35).position.z, 35) << "goes on behind the end";
  EXPECT_FLOAT_EQ(spline.GetPointAtDistance(35).position.z, 30);
  EXPECT_EQ(spline.GetForward(5, 30), kForward);
  // With no way left to go there is no direction, so the answer is zero and not a unit vector.
  EXPECT_EQ(spline.GetForward(30, 30), Vec3(0));
}

TEST_F(SplineTest, AlongTheCurve) {
  EXPECT_NEAR(spline.CalculateLengthInSegment(2), 10, 1e-3);
  // The curve needs a further node on each side of a segment. With four nodes only segment 2 has
  // both, and the negative answers tell which side is lacking.
  EXPECT_EQ(spline.CalculateLengthInSegment(1), -1);
  EXPECT_EQ(spline.CalculateLengthInSegment(3), -2);
  float place;
  EXPECT_NEAR(spline.GetPointAtCurveDistance(5, place).z, 15, 1e-3);
  // place tells where the distance fell: -1 on the curve, 0 before it and 1 behind it. Outside,
  // the point is held at the nearer end.
  EXPECT_EQ(place, -1);
  EXPECT_NEAR(spline.GetPointAtCurveDistance(-1, place).z, 10, 1e-3);
  EXPECT_EQ(place, 0);
  EXPECT_NEAR(spline.GetPointAtCurveDistance(50, place).z, 20, 1e-3);
  EXPECT_EQ(place, 1);
  // Curve distance 0 lies at the second node, hence its 10 degrees.
  EXPECT_NEAR(spline.GetQuaternionAtDistance(0).euler().y, 10, 1e-2);
}

TEST_F(SplineTest, TooFewPointsAnswerNothing) {
  // Has no nodes and never had Init called, yet each query must return a neutral value.
  Spline& empty = Object::create("empty").add<Spline>();
  float place;
  EXPECT_EQ(empty.GetPointAtDistance(3).position, Vec3(0));
  EXPECT_EQ(empty.GetPointAtCurveDistance(3, place), Vec3(0));
  EXPECT_EQ(empty.GetQuaternionAtDistance(3), Quat::none());
}

}  // namespace
