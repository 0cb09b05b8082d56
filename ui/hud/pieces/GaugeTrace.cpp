#include "ui/hud/pieces/GaugeTrace.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"

const Class GaugeTrace::description = Class::of<GaugeTrace>("GaugeTrace").FIELDS(GaugeTrace, of, wait, speed);

void GaugeTrace::onFrame() {
  float share = of->share();
  if (share < m_last) m_fallsAt = Clock::now() + wait;
  m_last = share;
  bool isFalling = Clock::now() >= m_fallsAt;
  float shown = std::max(share, isFalling ? m_shown - speed * Clock::delta() : m_shown);
  if (shown == m_shown) return;
  m_shown = shown;
  object().get<Slider>()->setValue(shown);
}
