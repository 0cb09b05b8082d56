/*
 * Converts waypoints into the points from which meshes are built, one point for each waypoint and
 * in the same order.
 */
#include "leveldata/track/TrackPoint.h"

#include <glm/geometric.hpp>

TrackPoint::TrackPoint(const TrackWaypoint& waypoint)
    : left(waypoint.positionLeft()),
      right(waypoint.positionRight()),
      normal(waypoint.normal()),
      tangent(waypoint.tangent()),
      leftSegment(waypoint.positionSegmentLeft()),
      rightSegment(waypoint.positionSegmentRight()),
      height(waypoint.height),
      trackColor(waypoint.trackColor),
      sidewallColor(waypoint.sidewallColor) {}

Vec3 TrackPoint::forward() const {
  // With the normal (0, 1, 0) and the tangent (1, 0, 0) this gives (0, 0, -1).
  return glm::cross(normal, tangent);
}

std::vector<TrackPoint> TrackPointGeneratorDefault::GeneratePointsDefault(
    std::span<const TrackWaypoint> waypoints) {
  return {waypoints.begin(), waypoints.end()};
}

// Never answers null: other types get the base class, whose list of points is empty.
std::unique_ptr<TrackPointGenerator> TrackPointGeneratorFactory::GetGenerator(TrackPointGeneratorType type) {
  if (type == TrackPointGeneratorType::Default) return std::make_unique<TrackPointGeneratorDefault>();
  return std::make_unique<TrackPointGenerator>(TrackPointGeneratorType::None);
}
