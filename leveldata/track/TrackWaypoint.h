// One cross-section of the road: where it passes, which way it faces, and its shape from edge to edge.
//
// The surface runs from the left edge over `leftSegment` and `rightSegment` to the right edge; the two lie in
// the section's own plane, x across and y up. Offsets are distances from the centre, positive to the right.
#pragma once

#include "engine/base/Record.h"

struct TrackWaypoint {
  Vec3 position{0};
  Quat rotation;  // x across the road, y up, z along it
  float halfWidth = 17, height = 17;
  Vec2 leftSegment{-5, -2}, rightSegment{5, -2};
  Rgba8 trackColor{255, 255, 255, 255}, sidewallColor{255, 255, 255, 255};

  // Not stored from here on.
  bool dontTrackCamera = false;
  float trackDistanceNormalized = 0;  // 0 to 1 along the chunk, as the next one in units
  float trackDistanceAbsolute = 0;
  int interpolatedStartAt = 0;  // first of the interpolated waypoints between this one and the next
  Vec3 modelPosition{0};        // of the chunk's object in the run
  Quat modelRotation;

  static const Record description;
  static TrackWaypoint zero();  // nothing set, not even a width: the answer where there is no road

  Vec3 tangent() const { return rotation * kRight; }
  Vec3 normal() const { return rotation * kUp; }
  Vec3 forward() const { return rotation * kForward; }

  Vec3 positionLeft() const { return position - tangent() * halfWidth; }
  Vec3 positionRight() const { return position + tangent() * halfWidth; }
  Vec3 positionSegmentLeft() const { return toRoad(leftSegment); }
  Vec3 positionSegmentRight() const { return toRoad(rightSegment); }
  Vec3 positionMiddle() const { return GetTrackPosition(0); }

  // The surface at an offset; beyond the edges its outer pieces go on straight.
  Vec3 GetTrackPosition(float tangentDistance) const;
  Vec3 GetTrackNormal(float tangentDistance) const;
  void GetTrackPositionAndNormal(float tangentDistance, Vec3& outPosition, Vec3& outNormal) const;
  Vec3 GetTrackTangent(float tangentDistance) const;  // in the section's own plane
  Quat GetTrackRotation(float tangentDistance) const;
  Vec3 GetCeilPosition(float tangentDistance) const;
  float GetFloorCeilDistance(float tangentDistance) const;

  void Transform(Vec3 tPosition, const Quat& tRotation);  // into the frame that has this pose
  TrackWaypoint Transformed(Vec3 tPosition, const Quat& tRotation) const;
  bool EqualsIgnoringPositionAndRotation(const TrackWaypoint& other) const;  // same shape and colours

 private:
  // A straight piece of the surface, from left to right.
  struct Piece {
    Vec2 from, to;
    Vec2 along() const { return to - from; }
  };
  Piece pieceAt(float tangentDistance) const;
  Vec3 toRoad(Vec2 point) const { return position + normal() * point.y + tangent() * point.x; }
  Vec3 positionOn(const Piece& piece, float tangentDistance) const;
  Vec3 normalOf(const Piece& piece) const;
};
