/*
 * Adds up frame time and places the object at that share of the curve, in local or world space.
 */
#include "ui/hud/pieces/Bezier.h"

#include "core/toolkit/Curves.h"
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"

const Class Bezier::description = Class::of<Bezier>("Bezier").FIELDS(Bezier, m_duration, m_event);

void Bezier::initWithList(const std::vector<Vec3>& points, bool isLocalPosition) {
  m_curvePoint = points;
  m_isLocalPosition = isLocalPosition;
  m_time = 0;
}

void Bezier::onFrame() {
  if (m_curvePoint.empty()) return;
  m_time += Clock::delta();
  bool hasArrived = m_time >= m_duration;
  // Held at 1 after arrival, so 0.7 of 0.6 seconds does not overshoot, and a duration of 0 is
  // never divided by.
  Vec3 place = Curves::onBezier(m_curvePoint, hasArrived ? 1 : m_time / m_duration);
  m_isLocalPosition ? object().setLocalPosition(place) : object().setPosition(place);
  if (hasArrived) m_event.emit();
}
