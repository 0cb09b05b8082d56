// A short part of a road. It stores a few waypoints and the generators of its meshes; `layOut` calculates many waypoints
// between the stored ones.
//
//   if (chunk->layOut(previous.get())) build(chunk->interpolatedWaypoints);
//
// The waypoints are relative to `position` and `rotation`.
#pragma once

#include "leveldata/format/IDataSerializable.h"
#include "leveldata/mesh/TrackMaterialType.h"
#include "leveldata/track/TrackWaypoint.h"
#include "leveldata/track/WaypointInterpolator.h"

class ExtraSidewallMeshGenerator;
class RoadShoulderMeshGenerator;
class Segment;
class SidewallMeshGenerator;
class TrackChunk;
class TrackMeshGenerator;
class WaypointModifier;

// Which segment a chunk belongs to.
struct TrackChunkDebugInfo {
  std::string segmentId = "unknown";
  int chunkNumber = 0;
  int itemSetNumber = 0;
  bool flipped = false;

  std::string ToString() const;
  std::string GetUniqueId() const;
};

// The place on the road that is nearest to a position.
struct TrackChunkHitInfo {
  bool hitPlatform = false;
  Vec3 hitPoint{0}, hitNormal{0}, hitForward{0};
  float hitDistance = 0;  // height of the position above the road
  const TrackChunk* chunk = nullptr;
  TrackWaypoint waypoint = TrackWaypoint::zero();
  float pathTangetDistance = 0;    // from the middle of the road; positive on the right
  float pathPlaneDistance = 0;     // the same as `hitDistance`
  float pathDistanceAbsolute = 0;  // along the road, from the start of the segment

  void Clear();  // keeps the waypoint and the distance along the road
  void Transform(Vec3 tPosition, const Quat& tRotation);
};

struct TrackChunkStartPosition {
  Vec3 position{0};
  static const Record description;
};

class TrackChunk {
 public:
  static const Record description;
  explicit TrackChunk(int id = -1) : id(id) {}
  static std::shared_ptr<TrackChunk> GetStraightChunk(float len, const TrackChunk* chunkCopyLookFrom);

  std::vector<TrackWaypoint> waypoints;  // a chunk needs at least two
  WaypointInterpolatorType waypointInterpolatorType{};
  std::shared_ptr<TrackMeshGenerator> trackMeshGenerator;  // copies of a chunk share the same generators
  std::shared_ptr<RoadShoulderMeshGenerator> roadShoulderMeshGenerator;
  std::shared_ptr<SidewallMeshGenerator> sidewallMeshGenerator;
  std::shared_ptr<ExtraSidewallMeshGenerator> extraSidewallMeshGenerator;
  std::shared_ptr<WaypointModifier> waypointModifier;
  TrackMaterialType trackType{};
  Vec3 position{0};
  Quat rotation;

  // The fields from here on are not stored.
  int id;
  std::vector<TrackWaypoint> interpolatedWaypoints;
  Quat inverseRotation;
  Box bounds;  // around the middle line of the road
  std::shared_ptr<Segment> segment;
  TrackChunkDebugInfo debugInfo;
  float absoluteDistance = 0;  // from the start of the segment

  // Calls `InitPosition` and `Init`; the material says how many waypoints are needed. Answers false for a chunk that has
  // too few waypoints or no material.
  bool layOut(const TrackChunk* lastChunk, Vec3 defaultPosition = Vec3(0),
              const Quat& defaultRotation = Quat::none());

  bool IsValid() const { return waypoints.size() > 1; }
  bool CanBeInitialized() const { return IsValid(); }
  void Init(int interpolationResolution);
  void InitPosition(const TrackChunk* lastChunk, Vec3 defaultPosition = Vec3(0),
                    const Quat& defaultRotation = Quat::none());
  void MatchLastChunkLastWaypoint(const TrackChunk* lastChunk);  // copies its width and colours

  // Both throw for a chunk without any.
  const TrackWaypoint& FirstWaypoint() const { return waypoints.at(0); }
  const TrackWaypoint& LastWaypoint() const { return waypoints.at(waypoints.size() - 1); }
  float Length() const { return LastWaypoint().trackDistanceAbsolute; }

  Vec3 TransformLocalPositionToGlobal(Vec3 pos) const { return rotation * pos + position; }
  Quat TransformLocalRotationToGlobal(const Quat& rot) const { return rotation * rot; }
  Vec3 TransformGlobalPositionToLocal(Vec3 pos) const { return inverseRotation * (pos - position); }
  Quat TransformGlobalRotationToLocal(const Quat& rot) const { return inverseRotation * rot; }

  // A copy of the stored fields without `position` and `rotation`.
  std::shared_ptr<TrackChunk> CloneConfiguration() const;
  void Flip();  // exchanges left and right
  static Quat MirrorRotation(const Quat& rotation);

  // A position is inside when it lies between the start and the end of the chunk, however far beside or above the road.
  bool IsPointInside(Vec3 worldPos) const;
  bool IsPointInside(Vec3 worldPos, TrackChunkHitInfo& hitInfo, bool fillHitInfo = true) const;
  TrackChunkHitInfo CalculateHitInfo(float distanceAbsolute) const;
  TrackChunkHitInfo CalculateHitInfo(Vec3 worldPos) const;
  bool IntersectsBounds(const Box& worldBounds) const;

  // Distances without height: to the nearer end of the chunk, and to the farther edge of its last waypoint.
  float GetMinDistanceToPosition(Vec3 pos) const;
  float GetLastWaypointDistanceToPosition(Vec3 pos) const;

 private:
  TrackChunkHitInfo FillHitInfo(const TrackWaypoint& waypoint, Vec3 localPos) const;
  int stretchAt(Vec3 localPos) const;
};

using TrackChunkFactory = DefaultDataSerializableFactory<TrackChunk>;
using TrackChunkStartPositionFactory = DefaultDataSerializableFactory<TrackChunkStartPosition>;
