// Changes the interpolated waypoints of a chunk before its meshes are built.
#pragma once

#include "leveldata/format/IDataSerializable.h"
#include "leveldata/track/TrackWaypoint.h"

enum class WaypointModifierType { None, CaveLighting };

class WaypointModifier {
 public:
  static const Record description;
  static const Family family;
  explicit WaypointModifier(WaypointModifierType type = WaypointModifierType::None) : type(type) {}
  virtual ~WaypointModifier() = default;

  virtual void Modify(std::span<TrackWaypoint>) const {}

  const WaypointModifierType type;
};

using WaypointModifierFactory = DefaultDataSerializableFactory<WaypointModifier>;

// Colours the road as if a dark cave had lamps at equal distances.
class WaypointModifierCaveLighting : public WaypointModifier {
 public:
  static const Record description;
  WaypointModifierCaveLighting() : WaypointModifier(WaypointModifierType::CaveLighting) {}

  float lightsDistance = 20;
  Rgba8 lightColor{255, 255, 255, 255};
  Rgba8 noLightColor{127, 127, 127, 255};

  void Modify(std::span<TrackWaypoint> waypoints) const override;
};
