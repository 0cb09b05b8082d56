/*
 * Keeps the state and shows or hides the mark to match. Setting it from the layout goes the silent
 * way, so it emits nothing.
 */
#include "engine/ui/Toggle.h"

#include "engine/scene/Class.h"

const Class Toggle::description =
    Class::of<Toggle, Control>("Toggle")
        .field("on", &Toggle::isOn, &Toggle::setOnSilently)
        .FIELDS(Toggle, mark, changed);

void Toggle::onCreated() {
  Control::onCreated();
  setOnSilently(m_isOn);
}

void Toggle::setOn(bool on) {
  if (on == m_isOn) return;
  setOnSilently(on);
  changed.emit(on);
}

void Toggle::setOnSilently(bool on) {
  m_isOn = on;
  if (mark) mark->object().setActive(on);
}
