/*
 * Fills the bar with a share from 0 to 1, the maximum set on creation, and hides itself at 0.
 */
#include "ui/hud/pieces/BuffAdd.h"

#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"

const Class BuffAdd::description = Class::of<BuffAdd>("BuffAdd").FIELDS(BuffAdd, m_slider, m_text);

void BuffAdd::init(float progress, float add) {
  object().setActive(progress > 0);
  m_slider->setValue(progress);
  m_text->setText(toText(add) + "%");
}
