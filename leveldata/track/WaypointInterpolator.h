// Turns the few waypoints that a chunk stores into the dense list that roads are built from and walked on.
//
//   auto dense = WaypointInterpolatorFactory::GetInterpolator(chunk.waypointInterpolatorType)
//                    .Generate(chunk.waypoints, 8);   // one every 8 units at least
//
// Distances run along the interpolated road: absolute ones in units, normalised ones from 0 to 1.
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

  // Also tells the given waypoints where they lie along the road and where their interpolated ones begin.
  virtual std::vector<TrackWaypoint> Generate(std::span<TrackWaypoint>, int /*resolution*/) const {
    return {};
  }

  static void NormalizeTrackDistance(float distanceAbsolute, std::span<TrackWaypoint> waypoints,
                                     std::span<TrackWaypoint> interpolatedWaypoints);

  // The road beside a point, whose height does not count. `distance` is its place on the step that was found,
  // from 0 to 1, and outside of that before the first and beyond the last one.
  static TrackWaypoint Interpolate(std::span<const TrackWaypoint> waypoints, Vec3 pos);
  static TrackWaypoint Interpolate(std::span<const TrackWaypoint> waypoints, Vec3 pos, float& distance,
                                   int startAtIndex);
  static TrackWaypoint InterpolateFromTrackDistance(
      std::span<const TrackWaypoint> waypoints, float trackDistance);

  const WaypointInterpolatorType type;
};

struct WaypointInterpolatorFactory {
  // That for straight roads stands in for any unknown one.
  static const WaypointInterpolator& GetInterpolator(WaypointInterpolatorType type);
};
