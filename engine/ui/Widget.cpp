/*
 * Gets or adds the object's Rectangle at the first call and keeps it for later ones.
 */
#include "engine/ui/Widget.h"

#include "engine/scene/Class.h"

const Class Widget::description = Class::of<Widget>("Widget");

Rectangle& Widget::rectangle() {
  if (!m_rectangle) m_rectangle = object().getOrAdd<Rectangle>();
  return *m_rectangle;
}
