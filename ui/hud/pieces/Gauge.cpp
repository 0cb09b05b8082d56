/*
 * Both ways of setting a value stop the running motion first, or it would overwrite the new value
 * in its next step.
 */
#include "ui/hud/pieces/Gauge.h"

#include "engine/scene/Class.h"

const Class Gauge::description = Class::of<Gauge>("Gauge").FIELDS(Gauge, m_slider, m_text);

void Gauge::jumpTo(int value) {
  m_running.stop();
  show(float(value));
}

void Gauge::runTo(int value, float seconds) {
  m_running.stop();
  m_running =
      Motion::value(*this, this->value(), float(value), seconds, [this](float shown) { show(shown); });
}

void Gauge::show(float value) {
  m_slider->setValue(value);
  // Read back from the slider, so text and bar agree; fractions are cut off, 54.9 becoming 54.
  if (m_text) m_text->setText(fmt::format("{}/{}", int(m_slider->value()), int(m_slider->maximum())));
}
