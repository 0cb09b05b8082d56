#include "app/arena/figures/Health.h"

#include "engine/scene/Class.h"

const Class Health::description =
    Class::of<Health>("Health").field("maximum", &Health::maximum).field("changed", &Health::changed);

void Health::onEnabled() {
  change(maximum - m_left);
}

void Health::change(float points) {
  m_left = std::clamp(m_left + points, 0.0f, maximum);
  changed.emit(m_left / maximum);
}
