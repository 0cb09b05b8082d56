// One cross-section of the road: its position, its direction and its shape.
//
// The surface is a line of three pieces: from the left edge to `leftSegment`, to `rightSegment`, to the right edge. The
// two points are relative to the waypoint, x to the right and y up. A tangent distance is the distance from the middle of
// the road; it is positive on the right.
#pragma once

#include "engine/base/Record.h"

struct TrackWaypoint {
  Vec3 position{0};
  Quat rotation;  // x across the road, y up, z along it
  float halfWidth = 17, height = 17;
  Vec2 leftSegment{-5, -2}, rightSegment{5, -2};
  Rgba8 trackColor{255, 255, 255, 255}, sidewallColor{255, 255, 255, 255};

  // The fields from here on are not stored.
  bool dontTrackCamera = false;
  float trackDistanceNormalized = 0;  // the share of the chunk before this waypoint, 0 to 1
  float trackDistanceAbsolute = 0;
  int interpolatedStartAt = 0;  // the index of this waypoint among the interpolated ones
  Vec3 modelPosition{0};        // where the run has placed the object of the chunk
  Quat modelRotation;

  static const Record description;
  static TrackWaypoint zero();  // all fields are 0, the width too; this is the answer where there is no road

  Vec3 tangent() const { return rotation * kRight; }
  Vec3 normal() const { return rotation * kUp; }
  Vec3 forward() const { return rotation * kForward; }

  Vec3 positionLeft() const { return position - tangent() * halfWidth; }
  Vec3 positionRight() const { return position + tangent() * halfWidth; }
  Vec3 positionSegmentLeft() const { return toRoad(leftSegment); }
  Vec3 positionSegmentRight() const { return toRoad(rightSegment); }
  Vec3 positionMiddle() const { return GetTrackPosition(0); }

  // The surface at a tangent distance. Beyond the edges, the outer pieces continue in a straight line.
  Vec3 GetTrackPosition(float tangentDistance) const;
  Vec3 GetTrackNormal(float tangentDistance) const;
  void GetTrackPositionAndNormal(float tangentDistance, Vec3& outPosition, Vec3& outNormal) const;
  Vec3 GetTrackTangent(float tangentDistance) const;  // relative to the waypoint
  Quat GetTrackRotation(float tangentDistance) const;
  Vec3 GetCeilPosition(float tangentDistance) const;
  float GetFloorCeilDistance(float tangentDistance) const;

  // The waypoint was relative to this pose. Now it is relative to the same as the pose.
  void Transform(Vec3 tPosition, const Quat& tRotation);
  TrackWaypoint Transformed(Vec3 tPosition, const Quat& tRotation) const;
  bool EqualsIgnoringPositionAndRotation(const TrackWaypoint& other) const;  // compares shape and colours

 private:
  // One of the three straight pieces of the surface, from left to right.
  struct Piece {
    Vec2 from, to;
    Vec2 along() const { return from == to ? Vec2(1, 0) : to - from; }  // one without length is level
  };
  Piece pieceAt(float tangentDistance) const;
  Vec3 toRoad(Vec2 point) const { return position + normal() * point.y + tangent() * point.x; }
  Vec3 positionOn(const Piece& piece, float tangentDistance) const;
  Vec3 normalOf(const Piece& piece) const;
};
