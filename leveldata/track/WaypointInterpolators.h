// The three ways between two waypoints: straight, and two curves that are drawn along the edges of the road
// with the centre halfway between them.
#pragma once

#include "leveldata/track/WaypointInterpolator.h"

// Everything about a cross-section but where it stands.
TrackWaypoint blendedShape(const TrackWaypoint& a, const TrackWaypoint& b, float t);

// What all three share: how many waypoints each stretch gets, and the distances along the road.
class WaypointStepper : public WaypointInterpolator {
 public:
  using WaypointInterpolator::WaypointInterpolator;
  std::vector<TrackWaypoint> Generate(std::span<TrackWaypoint> waypoints, int resolution) const final;

 protected:
  struct Stretch {
    const TrackWaypoint &from, &to;
    int steps;   // from one end to the other
    int points;  // one for each step, and one more at the very end
    float chord;
  };
  // Appends the points of a stretch, and adds each step to the way walked so far.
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
  // One edge of the road, from `a` to `b`, with the directions of travel at both ends as long as the chord.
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
