/*
 * Checks how sparse waypoints become dense ones along cubic, straight and Bezier roads, and how a
 * place is then found on them. Generate fills in the distances that InterpolateFromTrackDistance
 * reads, so it has to run first. It also writes distances and start indices back into the
 * waypoints it was given, which is why these are passed as mutable spans.
 */
#include "leveldata/track/WaypointInterpolator.h"

#include "tests/support/Waypoints.h"

namespace {

const auto kCubic = WaypointInterpolatorType::三次插值样条曲线;
const auto kStraight = WaypointInterpolatorType::直线;
const auto kBezier = WaypointInterpolatorType::贝塞尔曲线;

std::vector<TrackWaypoint> interpolate(WaypointInterpolatorType type, std::span<TrackWaypoint> waypoints) {
  return WaypointInterpolatorFactory::GetInterpolator(type).Generate(waypoints, 8);
}

TEST(WaypointInterpolatorTest, StraightRoads) {
  for (auto type : {kCubic, kStraight, kBezier}) {
    TrackWaypoint road[] = {waypointAt({0, 0, 0}), waypointAt({0, 0, 100})};
    road[1].halfWidth = 30;
    auto dense = interpolate(type, road);
    ASSERT_EQ(dense.size(), 14u);
    expectNear(dense.back().position, road[1].position);
    EXPECT_EQ(dense.front().trackDistanceAbsolute, 0);
    EXPECT_NEAR(dense.back().trackDistanceAbsolute, 100, 0.01);
    EXPECT_EQ(dense.back().trackDistanceNormalized, 1);
    EXPECT_EQ(road[1].trackDistanceAbsolute, dense.back().trackDistanceAbsolute);
    // The width grows evenly by step, also where a Bezier does not place its points evenly: 17 +
    // 13 * 6 / 13 = 23.
    EXPECT_NEAR(dense[6].halfWidth, 23, 0.01);
    for (const TrackWaypoint& waypoint : dense) expectNear(waypoint.forward(), kForward);
    if (type != kBezier) expectNear(dense[5].position, {0, 0, 500 / 13.f});
  }
  TrackWaypoint four[] = {waypointAt({0, 0, 0}), waypointAt({0, 0, 32})};
  // 32 / 8 makes four steps, so point 1 is at t = 1/4. With both handles half way along, the cubic
  // gives (27 * 0.5 + 9 * 0.5 + 1) / 64 = 0.296875.
  EXPECT_NEAR(interpolate(kBezier, four)[1].position.z, 32 * 0.296875f, 0.001) << "slow at its ends";
}

TEST(WaypointInterpolatorTest, BendsFollowTheEdges) {
  TrackWaypoint bend[] = {waypointAt({0, 0, 0}), waypointAt({50, 0, 50}), waypointAt({100, 0, 50})};
  bend[1].rotation = bend[2].rotation = Quat::fromEuler({0, 90, 0});
  for (auto type : {kCubic, kBezier}) {
    auto dense = interpolate(type, bend);
    // Steps are counted on the straight line between waypoints: 70.7 / 8 makes 9 and 50 / 8 makes
    // 7. The shared waypoint appears once, and the last point adds 1.
    EXPECT_EQ(dense.size(), 9u + 7 + 1);
    EXPECT_EQ(bend[1].interpolatedStartAt, 9);
    expectNear(dense[9].position, bend[1].position);
    float way = 0;
    for (std::size_t i = 0; i + 1 < dense.size(); ++i) {
      Vec3 step = dense[i + 1].position - dense[i].position;
      if (i) expectNear(dense[i].forward(), normalized(step));  // the first is as it was stored
      expectNear(dense[i].normal(), kUp);
      way += length(step);
    }
    EXPECT_NEAR(way, bend[2].trackDistanceAbsolute, 0.01);
    EXPECT_GT(way, length(bend[1].position) + 50);
  }
}

TEST(WaypointInterpolatorTest, DegenerateRoads) {
  TrackWaypoint road[] = {
      waypointAt({0, 0, 0}), waypointAt({0, 0, 0}), waypointAt({0, 0, 10}), waypointAt({0, 0, 10})};
  for (auto type : {kCubic, kStraight, kBezier}) {
    auto dense = interpolate(type, road);
    EXPECT_EQ(dense.size(), 3u);
    // Edges without length add no points, so both waypoints start at the same index and just the
    // 10 units between give 2 steps.
    EXPECT_EQ(road[0].interpolatedStartAt, road[1].interpolatedStartAt);
    for (const TrackWaypoint& waypoint : dense)
      EXPECT_TRUE(isFinite(waypoint.position) && isFinite(waypoint.rotation));
    EXPECT_TRUE(interpolate(type, {road, 1}).empty());
    TrackWaypoint broken[] = {waypointAt({0, 0, 0}), waypointAt({0, 0, 1e30f})};
    // The step count for such a length would not fit into an int, so it must be refused before it
    // is used.
    EXPECT_THROW(interpolate(type, broken), std::runtime_error);
    for (int resolution : {0, -8})
      EXPECT_THROW(
          WaypointInterpolatorFactory::GetInterpolator(type).Generate(road, resolution), std::runtime_error);
  }
  EXPECT_EQ(WaypointInterpolatorFactory::GetInterpolator(WaypointInterpolatorType(7)).type, kStraight);
}

TEST(WaypointInterpolatorTest, FindsThePlaceOnTheRoad) {
  TrackWaypoint road[] = {waypointAt({0, 0, 0}), waypointAt({0, 10, 80})};
  auto dense = interpolate(kStraight, road);
  float distance;
  // The place is sought without regard to height: z = 20 of 80 gives 0.25. In full 3D the height
  // of 100 would pull it to 0.4.
  TrackWaypoint found = WaypointInterpolator::Interpolate(dense, {5, 100, 20}, distance, 0);
  expectNear(found.position, {0, 2.5, 20});
  EXPECT_NEAR(found.trackDistanceNormalized, 0.25f, 1e-4);

  expectNear(WaypointInterpolator::Interpolate(dense, {0, 0, 500}, distance, 0).position, road[1].position);
  EXPECT_GT(distance, 1);
  // The road has 11 steps, so a search from point 11 has no edge left. A half width of 0 marks the
  // empty result.
  EXPECT_EQ(WaypointInterpolator::Interpolate(dense, {0, 0, 5}, distance, 11).halfWidth, 0);
  EXPECT_EQ(distance, 0);

  expectNear(WaypointInterpolator::InterpolateFromTrackDistance(dense, 0.75f).position, {0, 7.5, 60});
  expectNear(WaypointInterpolator::InterpolateFromTrackDistance(dense, 1.5f).position, road[1].position);
  TrackWaypoint unmeasured[] = {waypointAt({0, 0, 0}), waypointAt({0, 0, 8})};
  // These waypoints did not go through Generate, so their distances give nothing to search by.
  EXPECT_EQ(WaypointInterpolator::InterpolateFromTrackDistance(unmeasured, 0.5f).halfWidth, 0);
}

}  // namespace
