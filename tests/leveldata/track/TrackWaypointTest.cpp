/*
 * Checks the cross-section of the road at a single waypoint, its move into another frame and back,
 * and the edge points derived from it. Offsets run sideways from the centre, negative to the left.
 */
#include "leveldata/track/TrackWaypoint.h"

#include "leveldata/track/TrackPoint.h"
#include "tests/support/Waypoints.h"

namespace {

TEST(TrackWaypointTest, SurfaceRunsOverItsProfile) {
  TrackWaypoint road = waypointAt({1, 10, 0});
  // The floor is flat 2 below the centre up to offset 5, then rises to the edge at 17. So 11 is
  // half way up, at 10 - 1 = 9, and at -23 the slope simply goes on to 11.
  const std::pair<float, Vec3> sunken[] = {
      {0, {1, 8, 0}}, {17, {18, 10, 0}}, {11, {12, 9, 0}}, {-11, {-10, 9, 0}}, {-23, {-22, 11, 0}}};
  for (const auto& [offset, point] : sunken) expectNear(road.GetTrackPosition(offset), point);
  EXPECT_FLOAT_EQ(road.GetFloorCeilDistance(0), 19);
  expectNear(road.GetTrackNormal(0), kUp);
  expectNear(road.GetTrackNormal(11), normalized(Vec3(-2, 12, 0)));
  expectNear(road.GetTrackNormal(-11), normalized(Vec3(2, 12, 0)));
  expectNear(road.GetTrackTangent(-11), normalized(Vec3(12, -2, 0)));
  expectNear(road.GetTrackRotation(11) * kRight, road.GetTrackTangent(11));

  for (float inner : {5, 0, 17}) {  // the inner points may lie together, or on the edges
    // With 0 the flat part has no width and with 17 the slopes have none, so neither may lead to a
    // division by zero.
    road.leftSegment = {-inner, 0}, road.rightSegment = {inner, 0};
    for (float offset : {-40, -5, 0, 9, 40}) {
      Vec3 position, normal;
      road.GetTrackPositionAndNormal(offset, position, normal);
      expectNear(position, road.position + Vec3(offset, 0, 0));
      expectNear(normal, kUp);
    }
  }
}

TEST(TrackWaypointTest, FramesAndComparison) {
  TrackWaypoint road = waypointAt({1, 2, 3});
  Quat turn = Quat::fromEuler({10, 90, 20});
  TrackWaypoint moved = road.Transformed({5, 0, 0}, turn);
  EXPECT_TRUE(moved.EqualsIgnoringPositionAndRotation(road));
  // Transform turns first and shifts afterwards, so the way back needs the opposite shift turned
  // by the inverse as well.
  moved.Transform(turn.inverse() * Vec3(-5, 0, 0), turn.inverse());
  expectNear(moved.position, road.position);
  expectNear(moved.forward(), kForward);
  moved.trackColor.g = 254;
  EXPECT_FALSE(moved.EqualsIgnoringPositionAndRotation(road));

  TrackPoint point(road);
  expectNear(point.left, {-16, 2, 3});
  expectNear(point.position(), road.position);
  expectNear(point.forward(), -kForward);
  EXPECT_FLOAT_EQ(point.width(), 34);
  EXPECT_TRUE(TrackPointGeneratorFactory::GetGenerator(TrackPointGeneratorType::None)
                  ->GeneratePoints({&road, 1})
                  .empty());
}

}  // namespace
