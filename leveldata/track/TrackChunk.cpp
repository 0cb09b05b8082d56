/*
 * Places a piece of road in the world and answers where a point lies on it. `layOut` joins the
 * chunk to the one before and makes the dense `interpolatedWaypoints` from the few stored
 * `waypoints`. Both lists stay in the chunk's own space; `position` and `rotation` lead to the
 * world, and queries turn a world position back first. Changes to the stored waypoints, such as
 * `Flip`, have to come before `layOut`, and queries about hits after it.
 */
#include "leveldata/track/TrackChunk.h"

#include <algorithm>

#include "core/toolkit/MathUtils.h"
#include "leveldata/format/DataSerializable.h"
#include "leveldata/mesh/ExtraSidewallMeshGenerator.h"
#include "leveldata/mesh/RoadShoulderMeshGenerator.h"
#include "leveldata/mesh/SidewallMeshGeneratorWall.h"
#include "leveldata/mesh/TrackMaterialFactory.h"
#include "leveldata/mesh/TrackMeshGeneratorDefault.h"
#include "leveldata/track/WaypointModifier.h"

const Record TrackChunk::description =
    Record::of<TrackChunk>("TrackChunk")
        .field("waypoints", &TrackChunk::waypoints)
        .mark(DataSerializable{
            .factory = &DefaultDataSerializableFactory<TrackWaypoint>::Instance, .editorName = "路径点"})
        .field("waypointInterpolatorType", &TrackChunk::waypointInterpolatorType)
        .mark(DataSerializable{.editorName = "路径点插入类型"})
        .field("trackMeshGenerator", &TrackChunk::trackMeshGenerator)
        .mark(
            DataSerializable{.factory = &TrackMeshGeneratorFactory::Instance, .editorName = "道路网格生成器"})
        .field("roadShoulderMeshGenerator", &TrackChunk::roadShoulderMeshGenerator)
        .mark(DataSerializable{
            .factory = &RoadShoulderMeshGeneratorFactory::Instance, .editorName = "路肩网格生成器"})
        .field("sidewallMeshGenerator", &TrackChunk::sidewallMeshGenerator)
        .mark(DataSerializable{
            .factory = &SidewallMeshGeneratorFactory::Instance, .editorName = "边墙网格生成器"})
        .field("extraSidewallMeshGenerator", &TrackChunk::extraSidewallMeshGenerator)
        .mark(DataSerializable{
            .factory = &ExtraSidewallMeshGeneratorFactory::Instance, .editorName = "额外边墙网格生成器"})
        .field("waypointModifier", &TrackChunk::waypointModifier)
        .mark(DataSerializable{.factory = &WaypointModifierFactory::Instance, .editorName = "路径点修改器"})
        .field("trackType", &TrackChunk::trackType)
        .mark(DataSerializable{.editorName = "道路类型"})
        .FIELDS(TrackChunk, position, rotation);

const Record TrackChunkStartPosition::description =
    Record::of<TrackChunkStartPosition>("TrackChunkStartPosition")
        .field("position", &TrackChunkStartPosition::position);

namespace {

constexpr float TRACK_TANGENT_DISTANCE_TOLERANCE = 1;  // in distances between two interpolated waypoints

float distanceOnGround(Vec3 a, Vec3 b) {
  return length(Vec3(a.x - b.x, 0, a.z - b.z));
}

// Also true for a point that lies before `from`, where the projection gives a negative number.
bool isBefore(Vec3 point, Vec3 from, Vec3 end) {
  return MathUtils::ProjectPointToLineSegmentIgnoringYAndReturnT(from, end, point) <= 1;
}

}  // namespace

std::string TrackChunkDebugInfo::ToString() const {
  return fmt::format("Segment ID: {} Chunk Number: {} Item Set Number: {} Flipped: {}", segmentId,
                     chunkNumber, itemSetNumber, flipped ? "True" : "False");
}

std::string TrackChunkDebugInfo::GetUniqueId() const {
  return fmt::format("{}-{}-{}-{}", segmentId, chunkNumber, itemSetNumber, flipped ? "True" : "False");
}

// Keeps the waypoint and the distance along the road, and sets everything else back to its
// default.
void TrackChunkHitInfo::Clear() {
  TrackChunkHitInfo cleared;
  cleared.waypoint = waypoint;
  cleared.pathDistanceAbsolute = pathDistanceAbsolute;
  *this = cleared;
}

void TrackChunkHitInfo::Transform(Vec3 tPosition, const Quat& tRotation) {
  waypoint.Transform(tPosition, tRotation);
  // A point is turned and then moved, while directions are only turned. The distances in the
  // record stay as they are, since neither step changes a length.
  hitPoint = tRotation * hitPoint + tPosition;
  hitNormal = tRotation * hitNormal;
  hitForward = tRotation * hitForward;
}

// Two waypoints, from the origin to `len` along z. The look comes from the last waypoint of the
// other chunk, so that the new road can continue it with the same width and edges.
std::shared_ptr<TrackChunk> TrackChunk::GetStraightChunk(float len, const TrackChunk* chunkCopyLookFrom) {
  TrackWaypoint start;
  start.rotation = Quat::none();
  auto chunk = std::make_shared<TrackChunk>();
  if (chunkCopyLookFrom) {
    const TrackWaypoint& look = chunkCopyLookFrom->LastWaypoint();
    start.halfWidth = look.halfWidth;
    start.height = look.height;
    start.leftSegment = look.leftSegment;
    start.rightSegment = look.rightSegment;
    chunk->waypointInterpolatorType = chunkCopyLookFrom->waypointInterpolatorType;
    chunk->trackMeshGenerator = chunkCopyLookFrom->trackMeshGenerator;
    chunk->roadShoulderMeshGenerator = chunkCopyLookFrom->roadShoulderMeshGenerator;
    chunk->sidewallMeshGenerator = chunkCopyLookFrom->sidewallMeshGenerator;
  } else {
    chunk->trackMeshGenerator = std::make_shared<TrackMeshGeneratorDefault>();
    chunk->roadShoulderMeshGenerator = std::make_shared<RoadShoulderMeshGeneratorDefult>();
    chunk->sidewallMeshGenerator = std::make_shared<SidewallMeshGeneratorWall>();
  }
  // A copy of the start, so the cross-section is the same from one end to the other.
  TrackWaypoint end = start;
  end.position.z = len;
  chunk->waypoints = {start, end};
  return chunk;
}

// The chunk before has to be laid out already, since its place and length are used. Fails if there
// is no material at all, because the material sets how densely waypoints are interpolated.
bool TrackChunk::layOut(const TrackChunk* lastChunk, Vec3 defaultPosition, const Quat& defaultRotation) {
  InitPosition(lastChunk, defaultPosition, defaultRotation);
  Ref<TrackMaterial> material = TrackMaterialFactory::GetMaterialOrAny(trackType);
  if (!material) return false;
  Init(material->WAYPOINT_INTERPOLATION_RESOLUTION);
  return IsValid();
}

void TrackChunk::Init(int interpolationResolution) {
  interpolatedWaypoints =
      WaypointInterpolatorFactory::GetInterpolator(waypointInterpolatorType)
          .Generate(waypoints, interpolationResolution);
  bounds = {};
  if (interpolatedWaypoints.empty()) return;
  // Starts at a point of the road, since an empty default box could take in a place that the road
  // never touches. The box follows the middle line only, without the width.
  bounds = {interpolatedWaypoints[0].position, interpolatedWaypoints[0].position};
  for (const TrackWaypoint& waypoint : interpolatedWaypoints) bounds.include(waypoint.position);
}

void TrackChunk::InitPosition(const TrackChunk* lastChunk, Vec3 defaultPosition,
                              const Quat& defaultRotation) {
  if (lastChunk) {
    TrackWaypoint end = lastChunk->LastWaypoint().Transformed(lastChunk->position, lastChunk->rotation);
    position = end.position;
    rotation = Quat::looking(end.forward());  // the next chunk starts level, even if this one leans to a side
    // A chunk that starts at 100 and is 40 long lets the next one start at 140. Without a chunk
    // before, the value stays as it was.
    absoluteDistance = lastChunk->absoluteDistance + lastChunk->Length();
  } else {
    position = defaultPosition;
    rotation = defaultRotation;
  }
  // Has to be renewed whenever `rotation` changes, or the way back from the world no longer fits.
  inverseRotation = rotation.inverse();
}

// Gives the first waypoint the cross-section of the last one of the chunk before, so that no step
// shows at the seam. Its own position and rotation stay. Without a chunk before, or without
// waypoints in either, nothing happens.
void TrackChunk::MatchLastChunkLastWaypoint(const TrackChunk* lastChunk) {
  if (!lastChunk || waypoints.empty() || lastChunk->waypoints.empty()) return;
  TrackWaypoint& first = waypoints.at(0);
  if (first.EqualsIgnoringPositionAndRotation(lastChunk->LastWaypoint())) return;
  TrackWaypoint matched = lastChunk->LastWaypoint();
  matched.position = first.position;
  matched.rotation = first.rotation;
  first = matched;
}

// Leaves out the place, the distance along the road, the interpolated waypoints and the debug
// info, so the copy needs its own `layOut`. Its waypoints are its own, and `Flip` on it doesn't
// touch the original.
std::shared_ptr<TrackChunk> TrackChunk::CloneConfiguration() const {
  auto copy = std::make_shared<TrackChunk>();
  copy->waypoints = waypoints;
  copy->waypointInterpolatorType = waypointInterpolatorType;
  copy->trackMeshGenerator = trackMeshGenerator;
  copy->roadShoulderMeshGenerator = roadShoulderMeshGenerator;
  copy->sidewallMeshGenerator = sidewallMeshGenerator;
  copy->extraSidewallMeshGenerator = extraSidewallMeshGenerator;
  copy->waypointModifier = waypointModifier;
  copy->trackType = trackType;
  copy->bounds = bounds;
  return copy;
}

// Mirrors left and right at x = 0. The edges change sides and also their sign: a left segment with
// x = -2 becomes a right one with x = 2. Swapping alone would leave both pointing inwards.
void TrackChunk::Flip() {
  for (TrackWaypoint& waypoint : waypoints) {
    waypoint.position.x = -waypoint.position.x;
    waypoint.rotation = MirrorRotation(waypoint.rotation);
    std::swap(waypoint.leftSegment, waypoint.rightSegment);
    waypoint.leftSegment.x = -waypoint.leftSegment.x;
    waypoint.rightSegment.x = -waypoint.rightSegment.x;
  }
}

Quat TrackChunk::MirrorRotation(const Quat& rotation) {
  Vec3 axis;
  float degrees;
  rotation.toAxis(axis, degrees);
  // In a mirror across x, slopes about the x axis stay and turns about y and z are reversed. A
  // turn of 30 degrees about (0, 1, 0) becomes 30 degrees about (0, -1, 0), the same as -30
  // before.
  return Quat::fromAxis({axis.x, -axis.y, -axis.z}, degrees);
}

// The number of the stored waypoint before the position; -1 for a position behind the last one. In a bend, the outer edge
// of the road reaches farther than its middle.
int TrackChunk::stretchAt(Vec3 localPos) const {
  // Takes the first stretch whose end the point has not passed on at least one of its three lines.
  // A point before the whole chunk therefore gets 0, and the caller has to sort it out.
  for (int i = 0; i + 1 < std::ssize(waypoints); ++i) {
    const TrackWaypoint &a = waypoints[i], &b = waypoints[i + 1];
    if (isBefore(localPos, a.position, b.position) ||
        isBefore(localPos, a.positionLeft(), b.positionLeft()) ||
        isBefore(localPos, a.positionRight(), b.positionRight()))
      return i;
  }
  return -1;
}

bool TrackChunk::IsPointInside(Vec3 worldPos) const {
  TrackChunkHitInfo unused;
  return IsPointInside(worldPos, unused, false);
}

bool TrackChunk::IsPointInside(Vec3 worldPos, TrackChunkHitInfo& hitInfo, bool fillHitInfo) const {
  // Emptied first, so that nothing of an earlier query remains when the answer is false.
  hitInfo = {};
  Vec3 local = TransformGlobalPositionToLocal(worldPos);
  int stretch = stretchAt(local);
  if (stretch < 0) return false;

  float step;  // 0 to 1 between two interpolated waypoints
  // Begins at the stretch found above instead of at the start of the chunk.
  TrackWaypoint waypoint = WaypointInterpolator::Interpolate(
      interpolatedWaypoints, local, step, waypoints[stretch].interpolatedStartAt);
  // Before the first waypoint there is a tolerance of one step: -0.5 still counts as inside, -1.5
  // doesn't. Behind the end there is none. `halfWidth` plays no part in this decision.
  if (step > 1 || (stretch == 0 && step < -TRACK_TANGENT_DISTANCE_TOLERANCE)) return false;
  if (fillHitInfo) hitInfo = FillHitInfo(waypoint, local);
  return true;
}

// Despite its name, the distance counts from the start of this chunk: 10 on a chunk of 40 asks for
// the place at 0.25. The answer's `pathDistanceAbsolute` counts along the whole road.
TrackChunkHitInfo TrackChunk::CalculateHitInfo(float distanceAbsolute) const {
  TrackWaypoint waypoint =
      WaypointInterpolator::InterpolateFromTrackDistance(interpolatedWaypoints, distanceAbsolute / Length());
  return FillHitInfo(waypoint, waypoint.position);
}

TrackChunkHitInfo TrackChunk::CalculateHitInfo(Vec3 worldPos) const {
  Vec3 local = TransformGlobalPositionToLocal(worldPos);
  return FillHitInfo(WaypointInterpolator::Interpolate(interpolatedWaypoints, local), local);
}

// Expects both arguments in the chunk's space and answers in world space.
TrackChunkHitInfo TrackChunk::FillHitInfo(const TrackWaypoint& waypoint, Vec3 localPos) const {
  TrackChunkHitInfo hit;
  // A plain pointer, so the record must not be used after the chunk is gone.
  hit.chunk = this;
  hit.waypoint = waypoint;
  // First the way to the side, then the surface point there, then the height above it. On flat
  // road, a point 2 along the tangent and 3 up gives 2 and a `hitDistance` of 3.
  hit.pathTangetDistance = MathUtils::PointPlaneDistance(localPos, waypoint.tangent(), waypoint.position);
  waypoint.GetTrackPositionAndNormal(hit.pathTangetDistance, hit.hitPoint, hit.hitNormal);
  hit.hitForward = waypoint.forward();
  hit.hitDistance = MathUtils::PointPlaneDistance(localPos, waypoint.normal(), hit.hitPoint);
  hit.pathPlaneDistance = hit.hitDistance;
  hit.pathDistanceAbsolute = absoluteDistance + waypoint.trackDistanceAbsolute;
  // Comes last, because everything before is computed in the chunk's space.
  hit.Transform(position, rotation);
  return hit;
}

// The box is moved but not turned with the chunk, so the answer is not exact for a turned chunk.
bool TrackChunk::IntersectsBounds(const Box& worldBounds) const {
  return Box::around(TransformGlobalPositionToLocal(worldBounds.centre()), worldBounds.size())
      .overlaps(bounds);
}

// Measures to the two ends only, so a point beside the middle of a long chunk gets a large number.
// Heights are ignored.
float TrackChunk::GetMinDistanceToPosition(Vec3 pos) const {
  Vec3 local = TransformGlobalPositionToLocal(pos);
  return std::min(
      distanceOnGround(local, FirstWaypoint().position), distanceOnGround(local, LastWaypoint().position));
}

float TrackChunk::GetLastWaypointDistanceToPosition(Vec3 pos) const {
  Vec3 local = TransformGlobalPositionToLocal(pos);
  const TrackWaypoint& last = LastWaypoint();
  // The farthest of left edge, middle and right edge, so a limit on this number holds for all
  // three.
  return std::max({distanceOnGround(local, last.positionLeft()), distanceOnGround(local, last.position),
                   distanceOnGround(local, last.positionRight())});
}
