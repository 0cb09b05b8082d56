// Shows where a Bézier curve runs: it lays marks along the curve through its control objects.
#pragma once

#include <vector>

#include "engine/base/Asset.h"
#include "engine/math/Math.h"
#include "engine/scene/Object.h"

class BezierPath final : public Component {
 public:
  static const Class description;

  std::vector<Ref<Object>> m_pathControlObjectList;
  Ref<Object> m_pathMarker;      // the original of all marks; else "UI/PathDefault"
  Ref<Object> m_pathParents;     // of the marks; else its own object
  float m_pathInterval = 0.05f;  // from mark to mark; the whole curve is 1

  void showMarkerPath();
  void deletePathMarkers();
  void showPathControlPoint(bool isShow, const Rgba& c);
  Vec3 getBezierPoint(float f) const;

  // Lets somebody move the control objects, and puts them back.
  void switchingMode(bool isRealTime);
  void realtimeChangePosition();

 private:
  Object& makeMark(Object& parent) const;

  std::vector<Vec3> m_pathControlVec3List;  // where they were
  std::vector<Ref<Object>> m_pathMarkerList;
};
