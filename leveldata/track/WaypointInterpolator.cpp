/*
 * Finds the place of a position or a track distance on a list of waypoints and blends the two
 * waypoints around it into a new one. Both lookups walk the list from the front, share one blend
 * and answer TrackWaypoint::zero() for fewer than two waypoints. The lookup by track distance
 * reads the normalised distances, so NormalizeTrackDistance has to run first.
 */
#include "leveldata/track/WaypointInterpolator.h"

#include "core/toolkit/MathUtils.h"
#include "leveldata/track/WaypointInterpolators.h"

const Names& names(WaypointInterpolatorType) {
  static const Names table{
      {"三次插值样条曲线", WaypointInterpolatorType::三次插值样条曲线},
      {"直线", WaypointInterpolatorType::直线},
      {"贝塞尔曲线", WaypointInterpolatorType::贝塞尔曲线}};
  return table;
}

namespace {

// blendedShape limits `t` to 0..1 for itself. The other fields get `t` as it is, which is outside
// that range for a position before or behind the road.
TrackWaypoint between(const TrackWaypoint& a, const TrackWaypoint& b, float t) {
  TrackWaypoint waypoint = blendedShape(a, b, t);
  waypoint.position = blend(a.position, b.position, t);
  waypoint.rotation = blend(a.rotation, b.rotation, t);
  waypoint.trackDistanceNormalized = blend(a.trackDistanceNormalized, b.trackDistanceNormalized, t);
  waypoint.trackDistanceAbsolute = blend(a.trackDistanceAbsolute, b.trackDistanceAbsolute, t);
  return waypoint;
}

}  // namespace

void WaypointInterpolator::NormalizeTrackDistance(float distanceAbsolute, std::span<TrackWaypoint> waypoints,
                                                  std::span<TrackWaypoint> interpolatedWaypoints) {
  if (!(distanceAbsolute > 0) || waypoints.size() < 2 || interpolatedWaypoints.size() < 2) return;
  float scale = 1 / distanceAbsolute;
  for (std::span<TrackWaypoint> list : {interpolatedWaypoints, waypoints}) {
    for (TrackWaypoint& waypoint : list)
      waypoint.trackDistanceNormalized = waypoint.trackDistanceAbsolute * scale;
    // The ends are set outright: rounding could leave the last share just under 1, and
    // InterpolateFromTrackDistance would then find no pair for 1. In a length of 200, a waypoint
    // at 50 gets 0.25.
    list.front().trackDistanceNormalized = list.front().trackDistanceAbsolute = 0;
    list.back().trackDistanceNormalized = 1;
    list.back().trackDistanceAbsolute = distanceAbsolute;
  }
}

TrackWaypoint WaypointInterpolator::Interpolate(std::span<const TrackWaypoint> waypoints, Vec3 pos) {
  float distance;
  return Interpolate(waypoints, pos, distance, 0);
}

TrackWaypoint WaypointInterpolator::Interpolate(
    std::span<const TrackWaypoint> waypoints, Vec3 pos, float& distance, int startAtIndex) {
  distance = 0;
  // Signed, so that an empty list gives -2 and the loop does not start; an unsigned size would
  // wrap around.
  int last = int(waypoints.size()) - 2;
  for (int i = startAtIndex; i <= last; ++i) {
    const TrackWaypoint &a = waypoints[i], &b = waypoints[i + 1];
    distance = MathUtils::ProjectPointToLineSegmentIgnoringYAndReturnT(a.position, b.position, pos);
    // The first pair whose end is not yet passed wins. The last pair also takes what lies behind
    // it.
    if (distance <= 1 || i == last) return between(a, b, distance);
  }
  return TrackWaypoint::zero();
}

TrackWaypoint WaypointInterpolator::InterpolateFromTrackDistance(
    std::span<const TrackWaypoint> waypoints, float trackDistance) {
  float t = clamp01(trackDistance);
  for (std::size_t i = 0; i + 1 < waypoints.size(); ++i) {
    const TrackWaypoint &a = waypoints[i], &b = waypoints[i + 1];
    float from = a.trackDistanceNormalized, to = b.trackDistanceNormalized;
    // Between shares of 0.2 and 0.4, a distance of 0.25 is a quarter of the way.
    if (from <= t && t <= to) return between(a, b, (t - from) / (to - from));
  }
  return TrackWaypoint::zero();
}

const WaypointInterpolator& WaypointInterpolatorFactory::GetInterpolator(WaypointInterpolatorType type) {
  static const WaypointInterpolatorCubicHermitSpline cspline;
  static const WaypointInterpolatorLineal lineal;
  static const WaypointInterpolatorDeCasteljau decasteljau;
  switch (type) {
    case WaypointInterpolatorType::三次插值样条曲线:
      return cspline;
    case WaypointInterpolatorType::贝塞尔曲线:
      return decasteljau;
    default:
      return lineal;
  }
}
