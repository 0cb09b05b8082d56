/*
 * Describes the modifiers for storage, with a number and a name for each kind, and colours a road
 * as lit and unlit waypoints.
 */
#include "leveldata/track/WaypointModifier.h"

const Record WaypointModifier::description = Record::of<WaypointModifier>("WaypointModifier");

const Record WaypointModifierCaveLighting::description =
    Record::of<WaypointModifierCaveLighting, WaypointModifier>("WaypointModifierCaveLighting")
        .FIELDS(WaypointModifierCaveLighting, lightsDistance, lightColor, noLightColor);

const Family WaypointModifier::family =
    Family::of<WaypointModifier>().member<WaypointModifier>(0, "无").member<WaypointModifierCaveLighting>(
        1, "CaveLightning");

void WaypointModifierCaveLighting::Modify(std::span<TrackWaypoint> waypoints) const {
  if (waypoints.size() < 2) return;
  const float start = waypoints[0].trackDistanceAbsolute;
  float lastLight = 0;
  for (TrackWaypoint& waypoint : waypoints) {
    float distance = waypoint.trackDistanceAbsolute - start;
    // Lamps can only stand on waypoints, so the gaps are rounded up: with waypoints 8 apart and a
    // distance of 20, those at 0, 24 and 48 are lit. The absolute track distances must be set
    // before.
    bool isLit = &waypoint == &waypoints[0] || distance > lastLight + lightsDistance;
    if (isLit) lastLight = distance;
    waypoint.trackColor = waypoint.sidewallColor = isLit ? lightColor : noLightColor;
  }
}
