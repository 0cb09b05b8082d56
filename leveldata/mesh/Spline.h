// A smooth curve through the positions that a list of scene objects had at `Init`. A line distance is measured along the
// straight lines between these points, a curve distance along the curve itself.
#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Object.h"

struct SplineTrackInfo {
  Vec3 position{0};
  int wayPointIndex = 0;    // index of the last point before the position
  float deltaDistance = 0;  // distance from that point
};

class Spline : public Component {
 public:
  static const Class description;

  std::vector<Ref<Object>> nodes;
  float lengthTotal = 0;  // the answer of the last `CalculateLength`

  void Init();
  void Reset(std::vector<Vec3> points);

  // `piece` is a number from 2 to the number of points minus 2, and `t` a place in this piece from 0 to 1.
  Vec3 GetPoint(int piece, float t) const;
  float CalculateLength();
  float CalculateLengthInSegment(int piece);  // negative when there is no such piece

  SplineTrackInfo GetPointAtLineDistance(float distance) const;
  SplineTrackInfo GetPointAtDistance(float distance) const;
  // `place`: 0 before the curve, 1 behind it, else -1.
  Vec3 GetPointAtCurveDistance(float distance, float& place) const;
  Quat GetQuaternionAtDistance(float distance) const;  // between the rotations of two nodes
  Vec3 GetForward(float distance, float totalLength) const;

 private:
  float measure(int piece) const;

  std::vector<Vec3> m_points;
  std::vector<float> m_lengths;  // for each point: length of the piece that ends there
  int m_measuredCount = -1;
};
