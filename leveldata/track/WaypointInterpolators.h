// The three interpolators: one for straight roads and two for curves. The curves calculate both edges of the road and put
// the waypoints in the middle between them.
#pragma once

#include "leveldata/track/WaypointInterpolator.h"

// All fields between those of `a` and `b`, without position, rotation and distances.
TrackWaypoint blendedShape(const TrackWaypoint& a, const TrackWaypoint& b, float t);

// The common part of the three: the number of waypoints and the track distances.
class WaypointStepper : public WaypointInterpolator {
 public:
  using WaypointInterpolator::WaypointInterpolator;
  std::vector<TrackWaypoint> Generate(std::span<TrackWaypoint> waypoints, int resolution) const final;

 protected:
  struct Stretch {
    const TrackWaypoint &from, &to;
    int steps;   // steps from `a` to `b`
    int points;  // one for each step; the last stretch has one more at its end
    float chord;
  };
  // Appends the waypoints of a stretch to `road`, and its length to `walked`.
  virtual void walk(const Stretch& stretch, float& walked, std::vector<TrackWaypoint>& road) const = 0;
};

class WaypointInterpolatorLineal : public WaypointStepper {
 public:
  WaypointInterpolatorLineal() : WaypointStepper(WaypointInterpolatorType::直线) {}

 private:
  void walk(const Stretch& stretch, float& walked, std::vector<TrackWaypoint>& road) const override;
};

class WaypointInterpolatorCurved : public WaypointStepper {
 protected:
  using WaypointStepper::WaypointStepper;
  // A point on one edge of the road, from `a` to `b`. The two directions are as long as the stretch.
  virtual Vec3 edge(Vec3 a, Vec3 alongA, Vec3 b, Vec3 alongB, float t) const = 0;

 private:
  void walk(const Stretch& stretch, float& walked, std::vector<TrackWaypoint>& road) const override;
};

class WaypointInterpolatorCubicHermitSpline : public WaypointInterpolatorCurved {
 public:
  WaypointInterpolatorCubicHermitSpline()
      : WaypointInterpolatorCurved(WaypointInterpolatorType::三次插值样条曲线) {}

 private:
  Vec3 edge(Vec3 a, Vec3 alongA, Vec3 b, Vec3 alongB, float t) const override;
};

class WaypointInterpolatorDeCasteljau : public WaypointInterpolatorCurved {
 public:
  WaypointInterpolatorDeCasteljau() : WaypointInterpolatorCurved(WaypointInterpolatorType::贝塞尔曲线) {}

 private:
  Vec3 edge(Vec3 a, Vec3 alongA, Vec3 b, Vec3 alongB, float t) const override;
};
