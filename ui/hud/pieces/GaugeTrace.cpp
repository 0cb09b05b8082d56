/*
 * Shows the share of another slider with a delay: a rise is copied at once, while a fall waits
 * `wait` seconds after the latest drop and then runs at `speed`.
 */
#include "ui/hud/pieces/GaugeTrace.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"

const Class GaugeTrace::description = Class::of<GaugeTrace>("GaugeTrace").FIELDS(GaugeTrace, of, wait, speed);

void GaugeTrace::onFrame() {
  float share = of->share();
  m_untilFall = share < m_last ? wait : m_untilFall - Clock::delta();
  m_last = share;
  bool isFalling = m_untilFall <= 0;
  float shown = std::max(share, isFalling ? m_shown - speed * Clock::delta() : m_shown);
  if (shown == m_shown) return;
  m_shown = shown;
  object().get<Slider>()->setValue(shown);
}
