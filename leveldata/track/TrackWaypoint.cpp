/*
 * Calculates places and directions on the cross-section of a road at one waypoint. The section is
 * a line of three pieces, from the left edge over `leftSegment` and `rightSegment` to the right
 * edge. The queries first choose the piece below a sideways distance and then work on that piece
 * alone.
 */
#include "leveldata/track/TrackWaypoint.h"

#include <glm/geometric.hpp>

#include "leveldata/format/DataSerializable.h"

const Record TrackWaypoint::description =
    Record::of<TrackWaypoint>("TrackWaypoint")
        .FIELDS(TrackWaypoint, position, rotation, halfWidth)
        .mark(DataSerializable{.editorName = "道路半宽"})
        .field("height", &TrackWaypoint::height)
        .mark(DataSerializable{.editorName = "洞穴高度(边墙类型为洞穴时)"})
        .field("leftSegment", &TrackWaypoint::leftSegment)
        .mark(DataSerializable{.editorName = "左路段偏移"})
        .field("rightSegment", &TrackWaypoint::rightSegment)
        .mark(DataSerializable{.editorName = "右路段偏移"})
        .field("trackColor", &TrackWaypoint::trackColor)
        .mark(DataSerializable{.editorName = "道路颜色"})
        .field("sidewallColor", &TrackWaypoint::sidewallColor)
        .mark(DataSerializable{.editorName = "边墙颜色"});

TrackWaypoint TrackWaypoint::zero() {
  TrackWaypoint waypoint;
  waypoint.halfWidth = waypoint.height = 0;
  waypoint.leftSegment = waypoint.rightSegment = Vec2(0);
  waypoint.trackColor = waypoint.sidewallColor = {};
  return waypoint;
}

// With a half width of 4 and segments at (-2, 1) and (2, 1), a distance of 3 has the share 0.75.
// That is more than 0.5, so the right piece from (2, 1) to (4, 0) is chosen. A distance exactly on
// a joint belongs to the middle piece. This matters when a segment lies on the edge: the outer
// piece then has no width, and `positionOn` would divide by zero.
TrackWaypoint::Piece TrackWaypoint::pieceAt(float tangentDistance) const {
  // Compares shares of the width, not distances. Both can be rounded differently where two pieces meet.
  float share = tangentDistance / halfWidth;
  if (share > rightSegment.x / halfWidth) return {rightSegment, {halfWidth, 0}};
  if (share < leftSegment.x / halfWidth) return {{-halfWidth, 0}, leftSegment};
  return {leftSegment, rightSegment};
}

// On the piece from (2, 1) to (4, 0), a distance of 3 is halfway along, which gives (3, 0.5).
Vec3 TrackWaypoint::positionOn(const Piece& piece, float tangentDistance) const {
  Vec2 along = piece.along();
  return toRoad(piece.from + along * ((tangentDistance - piece.from.x) / along.x));
}

// A quarter turn of the direction: (2, -1) becomes (1, 2), which points up and leans outward.
Vec3 TrackWaypoint::normalOf(const Piece& piece) const {
  Vec2 along = piece.along();
  return rotation * normalized(Vec3(-along.y, along.x, 0));
}

Vec3 TrackWaypoint::GetTrackPosition(float tangentDistance) const {
  return positionOn(pieceAt(tangentDistance), tangentDistance);
}

Vec3 TrackWaypoint::GetTrackNormal(float tangentDistance) const {
  return normalOf(pieceAt(tangentDistance));
}

void TrackWaypoint::GetTrackPositionAndNormal(
    float tangentDistance, Vec3& outPosition, Vec3& outNormal) const {
  Piece piece = pieceAt(tangentDistance);
  outPosition = positionOn(piece, tangentDistance);
  outNormal = normalOf(piece);
}

// Unlike the normal, this is relative to the waypoint; `GetTrackRotation` relies on that and
// applies `rotation` itself.
Vec3 TrackWaypoint::GetTrackTangent(float tangentDistance) const {
  return normalized(Vec3(pieceAt(tangentDistance).along(), 0));
}

Quat TrackWaypoint::GetTrackRotation(float tangentDistance) const {
  return rotation * Quat::fromTo(kRight, GetTrackTangent(tangentDistance));
}

Vec3 TrackWaypoint::GetCeilPosition(float tangentDistance) const {
  return toRoad({tangentDistance, height});
}

// Measured along the normal of the waypoint, not that of the piece, so a sloping piece does not
// tilt the measurement.
float TrackWaypoint::GetFloorCeilDistance(float tangentDistance) const {
  return glm::dot(GetCeilPosition(tangentDistance) - GetTrackPosition(tangentDistance), normal());
}

void TrackWaypoint::Transform(Vec3 tPosition, const Quat& tRotation) {
  position = tRotation * position + tPosition;
  rotation = tRotation * rotation;
}

TrackWaypoint TrackWaypoint::Transformed(Vec3 tPosition, const Quat& tRotation) const {
  TrackWaypoint moved = *this;
  moved.Transform(tPosition, tRotation);
  return moved;
}

// The half width and the height are compared without tolerance, so the smallest difference counts.
bool TrackWaypoint::EqualsIgnoringPositionAndRotation(const TrackWaypoint& other) const {
  return halfWidth == other.halfWidth && height == other.height && same(leftSegment, other.leftSegment) &&
         same(rightSegment, other.rightSegment) && trackColor == other.trackColor &&
         sidewallColor == other.sidewallColor;
}
