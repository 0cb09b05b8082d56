// One stretch of road: a few stored waypoints, which become many, and what builds the meshes along them.
//
//   if (chunk->layOut(previous.get())) build(chunk->interpolatedWaypoints);
//
// Its waypoints lie in a frame of its own, which `position` and `rotation` place on the road.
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

// Where a chunk came from.
struct TrackChunkDebugInfo {
  std::string segmentId = "unknown";
  int chunkNumber = 0;
  int itemSetNumber = 0;
  bool flipped = false;

  std::string ToString() const;
  std::string GetUniqueId() const;
};

// The road below or above a position.
struct TrackChunkHitInfo {
  bool hitPlatform = false;
  Vec3 hitPoint{0}, hitNormal{0}, hitForward{0};
  float hitDistance = 0;  // height above the surface
  const TrackChunk* chunk = nullptr;
  TrackWaypoint waypoint = TrackWaypoint::zero();
  float pathTangetDistance = 0;    // from the middle of the road, positive to the right
  float pathPlaneDistance = 0;     // as `hitDistance`
  float pathDistanceAbsolute = 0;  // along the road, from the start of the segment

  void Clear();  // all but the waypoint and the distance along the road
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

  std::vector<TrackWaypoint> waypoints;  // at least two in a chunk that can be used
  WaypointInterpolatorType waypointInterpolatorType{};
  std::shared_ptr<TrackMeshGenerator> trackMeshGenerator;  // copies of a chunk share them
  std::shared_ptr<RoadShoulderMeshGenerator> roadShoulderMeshGenerator;
  std::shared_ptr<SidewallMeshGenerator> sidewallMeshGenerator;
  std::shared_ptr<ExtraSidewallMeshGenerator> extraSidewallMeshGenerator;
  std::shared_ptr<WaypointModifier> waypointModifier;
  TrackMaterialType trackType{};
  Vec3 position{0};
  Quat rotation;

  // Not stored from here on.
  int id;
  std::vector<TrackWaypoint> interpolatedWaypoints;
  Quat inverseRotation;
  Box bounds;  // around the middle of the road
  std::shared_ptr<Segment> segment;
  TrackChunkDebugInfo debugInfo;
  float absoluteDistance = 0;  // from the start of the segment

  // `InitPosition` and `Init`, as fine as its material wants it. False when the chunk cannot be used.
  bool layOut(const TrackChunk* lastChunk, Vec3 defaultPosition = Vec3(0),
              const Quat& defaultRotation = Quat::none());

  bool IsValid() const { return waypoints.size() > 1; }
  bool CanBeInitialized() const { return IsValid(); }
  void Init(int interpolationResolution);
  void InitPosition(const TrackChunk* lastChunk, Vec3 defaultPosition = Vec3(0),
                    const Quat& defaultRotation = Quat::none());
  void MatchLastChunkLastWaypoint(const TrackChunk* lastChunk);  // takes over its width and colours

  const TrackWaypoint& FirstWaypoint() const { return waypoints.front(); }
  const TrackWaypoint& LastWaypoint() const { return waypoints.back(); }
  float Length() const { return LastWaypoint().trackDistanceAbsolute; }

  Vec3 TransformLocalPositionToGlobal(Vec3 pos) const { return rotation * pos + position; }
  Quat TransformLocalRotationToGlobal(const Quat& rot) const { return rotation * rot; }
  Vec3 TransformGlobalPositionToLocal(Vec3 pos) const { return inverseRotation * (pos - position); }
  Quat TransformGlobalRotationToLocal(const Quat& rot) const { return inverseRotation * rot; }

  std::shared_ptr<TrackChunk> CloneConfiguration() const;  // what is stored, but for its place
  void Flip();                                             // left becomes right
  static Quat MirrorRotation(const Quat& rotation);

  // Only the way along the road counts: what is far beside or above it is still inside.
  bool IsPointInside(Vec3 worldPos) const;
  bool IsPointInside(Vec3 worldPos, TrackChunkHitInfo& hitInfo, bool fillHitInfo = true) const;
  TrackChunkHitInfo CalculateHitInfo(float distanceAbsolute) const;
  TrackChunkHitInfo CalculateHitInfo(Vec3 worldPos) const;
  bool IntersectsBounds(const Box& worldBounds) const;

  // On the ground: from its nearer end, and from the farthest point of its last cross-section.
  float GetMinDistanceToPosition(Vec3 pos) const;
  float GetLastWaypointDistanceToPosition(Vec3 pos) const;

 private:
  TrackChunkHitInfo FillHitInfo(const TrackWaypoint& waypoint, Vec3 localPos) const;
  int stretchAt(Vec3 localPos) const;
};

using TrackChunkFactory = DefaultDataSerializableFactory<TrackChunk>;
using TrackChunkStartPositionFactory = DefaultDataSerializableFactory<TrackChunkStartPosition>;
