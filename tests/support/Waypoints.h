// Waypoints for roads that a test builds by hand.
#pragma once

#include <gtest/gtest.h>

#include "leveldata/track/TrackWaypoint.h"

inline TrackWaypoint waypointAt(Vec3 position) {
  TrackWaypoint waypoint;
  waypoint.position = position;
  waypoint.rotation = Quat::none();
  return waypoint;
}

inline void expectNear(Vec3 a, Vec3 b) {
  EXPECT_LT(distance(a, b), 1e-3f) << fmt::format("({} {} {}) and ({} {} {})", a.x, a.y, a.z, b.x, b.y, b.z);
}
