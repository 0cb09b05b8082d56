// Paths through points, and the curve at a steady speed.
#include "game/run/paths/BezierUtil.h"
#include "game/run/paths/SplineObstacleInterpolator.h"
#include "game/run/paths/SplineUtil.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

struct PathsTest : EngineTest {
  SplineObstacleInterpolator& path = Object::create("mover").add<SplineObstacleInterpolator>();

  // Builds a path from points and their times. Each point is also turned by 45 degrees for each
  // second of its time, so the rotation to expect at time 1 is 45.
  void begin(std::initializer_list<std::pair<Vec3, float>> points, bool rotations = false) {
    path.Reset();
    for (auto [point, time] : points) path.AddPoint(point, Quat::fromEuler({0, time * 45, 0}), time);
    path.StartInterpolation(rotations, ObstacleWrapMode::ONCE);
  }
  static void expectNear(Vec3 a, Vec3 b, float tolerance = 1e-3f) {
    EXPECT_LT(distance(a, b), tolerance) << a.x << " " << a.y << " " << a.z;
  }
};

TEST_F(PathsTest, GoesThroughEachPointAtItsTime) {
  begin({{{0, 0, 0}, 0}, {{0, 0, 4}, 1}, {{4, 0, 4}, 3}}, true);
  // Times before the first point or after the last one stay at that point.
  expectNear(path.GetHermiteAtTime(-1), {0, 0, 0});
  expectNear(path.GetHermiteAtTime(1), {0, 0, 4});
  expectNear(path.GetHermiteAtTime(9), {4, 0, 4});
  EXPECT_LT(angleBetween(path.GetQuaternionAtTime(1), Quat::fromEuler({0, 45, 0})), 0.1f);
  EXPECT_GT(path.GetHermiteAtTime(2).x, 1);

  // One step of a float before a point, the share of the way is rounded to 1.
  for (float time : {1.f, 3.f}) {
    // The largest float below the time of a point. If the share of the way rounds to 1 there, the
    // search for the next point must not run past the end or divide by nothing.
    float before = std::nextafter(time, 0.f);
    EXPECT_TRUE(isFinite(path.GetHermiteAtTime(before)));
    EXPECT_TRUE(isFinite(path.GetQuaternionAtTime(before)));
  }
}

TEST_F(PathsTest, TakesTheShortWayBetweenRotations) {
  Quat turned = Quat::fromEuler({0, 90, 0});
  path.Reset();
  path.AddPoint({}, Quat::none(), 0);
  // All four signs are reversed, which is the same rotation of 90 degrees. A blend that did not
  // turn the signs back would go the long way round and miss 45 degrees in the middle.
  path.AddPoint(kForward, {-turned.x, -turned.y, -turned.z, -turned.w}, 1);
  path.StartInterpolation(true, ObstacleWrapMode::ONCE);
  EXPECT_LT(angleBetween(path.GetQuaternionAtTime(0.5f).normalized(), Quat::fromEuler({0, 45, 0})), 1);
}

TEST_F(PathsTest, ClosesWhereItBegan) {
  path.Reset();
  for (auto [point, time] : {std::pair(Vec3(0), 0.f), {Vec3(0, 0, 4), 1.f}, {Vec3(4, 0, 4), 2.f}})
    path.AddPoint(point, Quat::none(), time);
  // The last point has time 2, and at time 3 the path is back at its first one. So the way home
  // takes one second.
  path.SetAutoCloseMode(3);
  path.StartInterpolation(false, ObstacleWrapMode::LOOP);
  expectNear(path.GetHermiteAtTime(2), {4, 0, 4});
  expectNear(path.GetHermiteAtTime(3), {0, 0, 0});
}

TEST_F(PathsTest, RefusesCallsOutOfTheirOrder) {
  // Answers the message of a refused call, or an empty text if it went through. Exceptions that
  // are no logic_error pass on and fail the test.
  auto complaint = [](auto call) -> std::string {
    try {
      call();
    } catch (const std::logic_error& error) {
      return error.what();
    }
    return "";
  };
  auto start = [this] { path.StartInterpolation(false, ObstacleWrapMode::ONCE); };
  // A new path has not been reset yet, so it cannot start.
  EXPECT_EQ(complaint(start), "First reset, add points and then call here");
  path.Reset();
  path.AddPoint({}, Quat::none(), 0);
  EXPECT_EQ(complaint(start), "Invalid number of points");
  path.object().setPosition({1, 2, 3});
  // With a single point there is no path, and the object's own position is the answer.
  EXPECT_EQ(path.GetHermiteAtTime(1), Vec3(1, 2, 3));  // who follows it stands still
  // The refused start has not closed the list: a second point can still be added, and then the
  // start succeeds. Only after that are points and modes fixed.
  path.AddPoint(kForward, Quat::none(), 1);
  start();
  EXPECT_EQ(complaint([this] { path.AddPoint({}, Quat::none(), 2); }), "Cannot add points after start");
  EXPECT_EQ(complaint([this] { path.SetExplicitMode(); }), "Cannot change mode after start");
}

TEST_F(PathsTest, MeasuresALoopWithItsBulges) {
  std::vector<Vec3> square{{0, 0, 0}, {0, 0, 10}, {10, 0, 10}, {10, 0, 0}};
  // The four straight sides would make 40. The curve swings out at the corners, which adds about
  // 2. The open path of two points below is straight and has exactly its length.
  EXPECT_NEAR(SplineUtil::PathLength(square, true), 42.03f, 0.01f);
  EXPECT_NEAR(SplineUtil::PathLength({square[0], square[1]}, false), 10, 1e-3f);
}

TEST_F(PathsTest, FollowsACurveAtASteadySpeed) {
  auto& bezier = Object::create("bezier").add<BezierUtil>();
  // On a quadratic curve, half of the parameter would only reach 2 * 0.25 * 1 + 0.25 * 10 = 3.
  bezier.points_pos = {{0, 0, 0}, {0, 0, 1}, {0, 0, 10}};  // the first half of it is the slower one
  bezier.duration = 2;
  bezier.Init(BezierUtil::Space::Self);
  int ends = 0;
  bezier.OnFinished([&](BezierUtil&) { ++ends; });
  // The value runs from 0 to the duration of 2, so 1 is half of the way and has to give 5.
  expectNear(bezier.GetPointAtDistance(1), {0, 0, 5}, 0.05f);
  EXPECT_EQ(ends, 0);
  expectNear(bezier.GetPointAtDistance(2), {0, 0, 10});
  expectNear(bezier.GetPointAtDistance(3), {0, 0, 10});
  // Asking beyond the end stays at the last point and does not report the end again.
  EXPECT_EQ(ends, 1);
}

}  // namespace
