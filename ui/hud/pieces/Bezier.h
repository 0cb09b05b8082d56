// Moves its object along a Bézier curve. It does not stop by itself: whoever hears that it has arrived puts the object away.
//
//   <Bezier m_duration="0.6" m_event="AddEnergy"/>
#pragma once

#include <vector>

#include "engine/math/Math.h"
#include "engine/scene/Component.h"
#include "engine/scene/Signal.h"

class Bezier final : public Component {
 public:
  static const Class description;

  float m_duration = 0;  // seconds
  Signal<> m_event;      // in each frame from its arrival on

  void initWithList(const std::vector<Vec3>& points, bool isLocalPosition);  // it sets out again

  void onFrame() override;

 private:
  std::vector<Vec3> m_curvePoint;
  bool m_isLocalPosition = true;
  float m_time = 0;
};
