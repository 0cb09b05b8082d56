/*
 * Keeps a value between two ends and shows it as a share of the range. The setters and the finger
 * all go through set, which moves the bar and the knob before it emits changed, and emits only if
 * the clamped value differs.
 */
#include "engine/ui/Slider.h"

#include "engine/scene/Class.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Pointer.h"

const Class Slider::description =
    Class::of<Slider, Control>("Slider")
        .field("minimum", &Slider::minimum, &Slider::setMinimum)
        .field("maximum", &Slider::maximum, &Slider::setMaximum)
        .field("value", &Slider::value, &Slider::setValue)
        .FIELDS(Slider, fill, handle, changed);

float Slider::kept(float value) const {
  return std::isnan(value) ? m_minimum : std::max(m_minimum, std::min(value, m_maximum));
}

float Slider::share() const {
  return m_maximum > m_minimum ? (value() - m_minimum) / (m_maximum - m_minimum) : 0;
}

void Slider::set(float minimum, float maximum, float value) {
  float before = this->value();
  m_minimum = minimum;
  m_maximum = maximum;
  // Before onCreated the raw value is kept, since a later maximum may make room for it: 50 set
  // before a maximum of 100 would otherwise be cut to 1.
  m_value = m_isCreated ? kept(value) : value;
  show();
  if (this->value() != before) changed.emit(this->value());
}

void Slider::onCreated() {
  Control::onCreated();
  m_isCreated = true;
  m_value = kept(m_value);
  // A bar without a size of its own would be as wide as its picture when the value is 0.
  if (fill) fill->setOwnSize(fill->ownSize());
  show();
}

void Slider::show() {
  if (fill) fill->setAnchors({{0, 0}, {share(), 1}});
  if (handle) handle->setAnchors({{share(), 0.5f}, {share(), 0.5f}});
}

void Slider::onPointerDown(const Pointer& pointer) {
  follow(pointer);
}

void Slider::follow(const Pointer& pointer) {
  if (!isInteractable()) return;
  Rect bounds = rectangle().bounds();
  // At width 200 and pivot 0.5 the left edge is at -100, so a finger at 50 gives 150 / 200 = 0.75.
  float along = (Canvas::pointIn(object(), pointer.position).x - bounds.x) / bounds.width;
  setValue(m_minimum + clamp01(along) * (m_maximum - m_minimum));
}
