/*
 * Builds the dense list of waypoints. Generate cuts the road into stretches between neighbouring
 * waypoints and lets `walk` append each of them, while `walked` carries the length on to the next
 * stretch. The straight walk blends position and rotation directly; the curved one follows two
 * edges, which its derived classes calculate. At the end the total length is turned into shares,
 * and the stored end waypoints replace the calculated ones.
 */
#include "leveldata/track/WaypointInterpolators.h"

#include <glm/geometric.hpp>

#include "core/toolkit/MathUtils.h"

namespace {

constexpr float kFarthest = 5000;  // from one waypoint to the next; a slip would take minutes to build

int stepsFor(float distance, int resolution) {
  // The comparison is negated so that NaN is refused too.
  if (!(distance <= kFarthest))
    throw std::runtime_error(fmt::format("two waypoints lie {} apart, which is too far", distance));
  if (resolution < 1)
    throw std::runtime_error(fmt::format("there cannot be a waypoint every {}", resolution));
  // Rounded up, so that no step of the chord is longer than `resolution`: 20 units at 8 give 3
  // steps of 6.67. Two waypoints at the same place give 0 steps.
  return int(std::ceil(distance / float(resolution)));
}

}  // namespace

TrackWaypoint blendedShape(const TrackWaypoint& a, const TrackWaypoint& b, float t) {
  // A lookup beyond the road passes a `t` outside 0..1. The width and colours then stay those of
  // the nearer end and do not grow or shrink further.
  t = clamp01(t);
  TrackWaypoint waypoint;
  waypoint.halfWidth = blend(a.halfWidth, b.halfWidth, t);
  waypoint.height = blend(a.height, b.height, t);
  waypoint.leftSegment = blend(a.leftSegment, b.leftSegment, t);
  waypoint.rightSegment = blend(a.rightSegment, b.rightSegment, t);
  waypoint.trackColor = MathUtils::Lerp(a.trackColor, b.trackColor, t);
  waypoint.sidewallColor = MathUtils::Lerp(a.sidewallColor, b.sidewallColor, t);
  waypoint.dontTrackCamera = a.dontTrackCamera || b.dontTrackCamera;
  return waypoint;
}

std::vector<TrackWaypoint> WaypointStepper::Generate(
    std::span<TrackWaypoint> waypoints, int resolution) const {
  if (waypoints.size() < 2) return {};
  std::size_t last = waypoints.size() - 2;
  auto stretchFrom = [&](std::size_t i) {
    float chord = distance(waypoints[i].position, waypoints[i + 1].position);
    int steps = stepsFor(chord, resolution);
    return Stretch{waypoints[i], waypoints[i + 1], steps, i == last ? steps + 1 : steps, chord};
  };

  // Counting first also means that a stretch which is too long throws before a given waypoint is
  // changed. Stretches of 20 and 16 units at 8 give 3 + (2 + 1) = 6 points.
  std::size_t count = 0;
  for (std::size_t i = 0; i <= last; ++i) count += stretchFrom(i).points;
  std::vector<TrackWaypoint> road;
  road.reserve(count);

  float walked = 0;
  for (std::size_t i = 0; i <= last; ++i) {
    waypoints[i].interpolatedStartAt = int(road.size());
    walk(stretchFrom(i), walked, road);
  }
  // The total must be read before the last waypoint is replaced below, as the walk has left it
  // there. The given ends have their distances by the time they are copied.
  NormalizeTrackDistance(road.back().trackDistanceAbsolute, waypoints, road);
  road.front() = waypoints.front();
  road.back() = waypoints.back();
  return road;
}

void WaypointInterpolatorLineal::walk(
    const Stretch& stretch, float& walked, std::vector<TrackWaypoint>& road) const {
  const auto& [a, b, steps, points, chord] = stretch;
  for (int i = 0; i < points; ++i) {
    float t = steps ? float(i) / steps : 0;
    TrackWaypoint& waypoint = road.emplace_back(blendedShape(a, b, t));
    waypoint.position = blend(a.position, b.position, t);
    waypoint.rotation = slerp(a.rotation, b.rotation, t);
    waypoint.trackDistanceAbsolute = walked;
    if (steps) walked += chord / steps;
  }
}

void WaypointInterpolatorCurved::walk(
    const Stretch& stretch, float& walked, std::vector<TrackWaypoint>& road) const {
  const auto& [a, b, steps, points, chord] = stretch;
  Vec3 alongA = a.forward() * chord, alongB = b.forward() * chord;
  Vec3 leftA = a.positionLeft(), rightA = a.positionRight(), leftB = b.positionLeft(),
       rightB = b.positionRight();
  Vec3 position = a.position;
  for (int i = 0; i < points; ++i) {
    // Each waypoint faces the next one, so the next position must be known first.
    float t = steps ? float(i) / steps : 0, ahead = steps ? float(i + 1) / steps : 1;
    // At the extra point of the last stretch `ahead` is above 1, so the curve runs on past `b` and
    // gives a point to face.
    Vec3 left = edge(leftA, alongA, leftB, alongB, ahead),
         right = edge(rightA, alongA, rightB, alongB, ahead);
    Vec3 next = left + (right - left) * 0.5f;
    Vec3 forward = normalized(next - position);

    TrackWaypoint& waypoint = road.emplace_back(blendedShape(a, b, t));
    waypoint.position = position;
    // Forward crossed with the line from left to right gives up, so the road banks as its edges
    // do. Without a next point at another place there is no direction, and the rotation of `a`
    // stands in.
    waypoint.rotation =
        forward == Vec3(0) ? a.rotation
                           : Quat::looking(forward, glm::cross(forward, normalized(right - left)));
    waypoint.trackDistanceAbsolute = walked;
    // Curves are measured along their short pieces, not by the chord. What the last point adds
    // here is not used.
    walked += distance(position, next);
    position = next;
  }
}

Vec3 WaypointInterpolatorCubicHermitSpline::edge(Vec3 a, Vec3 alongA, Vec3 b, Vec3 alongB, float t) const {
  return MathUtils::CubicHermitSpline(a, alongA, b, alongB, t);
}

Vec3 WaypointInterpolatorDeCasteljau::edge(Vec3 a, Vec3 alongA, Vec3 b, Vec3 alongB, float t) const {
  // The inner control points lie half a chord from the ends: for 20 units, 10 after `a` and 10
  // before `b`.
  return MathUtils::BezierDeCasteljau(a, a + alongA * 0.5f, b - alongB * 0.5f, b, t);
}
