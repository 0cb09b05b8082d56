// A smooth curve through a list of scene objects, asked by distance. `Init` takes over where they stand.
// Line distances run from point to point, curve distances along the curve between them.
#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Object.h"

struct SplineTrackInfo {
  Vec3 position{0};
  int wayPointIndex = 0;    // the point before it
  float deltaDistance = 0;  // from that point
};

class Spline : public Component {
 public:
  static const Class description;

  std::vector<Ref<Object>> nodes;
  float lengthTotal = 0;  // as last measured

  void Init();
  void Reset(std::vector<Vec3> points);

  // Pieces count from 2 to the number of points less 2, and `t` runs from 0 to 1 within one.
  Vec3 GetPoint(int piece, float t) const;
  float CalculateLength();
  float CalculateLengthInSegment(int piece);  // below 0 for one that is not there

  SplineTrackInfo GetPointAtLineDistance(float distance) const;
  SplineTrackInfo GetPointAtDistance(float distance) const;
  Vec3 GetPointAtCurveDistance(float distance, float& place) const;  // 0 before, 1 behind, else -1
  Quat GetQuaternionAtDistance(float distance) const;                // of the nodes, one ahead
  Vec3 GetForward(float distance, float totalLength) const;

 private:
  float measure(int piece) const;

  std::vector<Vec3> m_points;
  std::vector<float> m_lengths;  // of the piece that ends at each point
  int m_measuredCount = -1;
};
