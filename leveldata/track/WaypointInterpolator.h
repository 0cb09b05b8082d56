// Calculates many waypoints between the few that a chunk stores. Meshes and movement use the many.
//
//   auto dense = WaypointInterpolatorFactory::GetInterpolator(chunk.waypointInterpolatorType)
//                    .Generate(chunk.waypoints, 8);   // at most 8 units apart
//
// Track distances are measured along the calculated waypoints: absolute ones in units, normalised ones from 0 to 1.
#pragma once

#include <span>

#include "leveldata/track/TrackWaypoint.h"

// Cubic, straight, Bézier. Stored by name.
enum class WaypointInterpolatorType { 三次插值样条曲线, 直线, 贝塞尔曲线 };
const Names& names(WaypointInterpolatorType);

class WaypointInterpolator {
 public:
  explicit WaypointInterpolator(WaypointInterpolatorType type) : type(type) {}
  virtual ~WaypointInterpolator() = default;

  // Also sets the track distances and `interpolatedStartAt` of the given waypoints.
  virtual std::vector<TrackWaypoint> Generate(std::span<TrackWaypoint>, int /*resolution*/) const {
    return {};
  }

  static void NormalizeTrackDistance(float distanceAbsolute, std::span<TrackWaypoint> waypoints,
                                     std::span<TrackWaypoint> interpolatedWaypoints);

  // The waypoint nearest to a position; heights are ignored. `distance` is its place between the two waypoints around it,
  // from 0 to 1. It is below 0 before the first waypoint and above 1 behind the last one.
  static TrackWaypoint Interpolate(std::span<const TrackWaypoint> waypoints, Vec3 pos);
  static TrackWaypoint Interpolate(std::span<const TrackWaypoint> waypoints, Vec3 pos, float& distance,
                                   int startAtIndex);
  static TrackWaypoint InterpolateFromTrackDistance(
      std::span<const TrackWaypoint> waypoints, float trackDistance);

  const WaypointInterpolatorType type;
};

struct WaypointInterpolatorFactory {
  // An unknown type gets the interpolator for straight roads.
  static const WaypointInterpolator& GetInterpolator(WaypointInterpolatorType type);
};
