/*
 * Hands its width and colour to the renderers below it. They are gathered once, in onCreated, so
 * setters that run earlier only store their value.
 */
#include "engine/render/Ink.h"

#include "engine/scene/Class.h"

const Class Ink::description =
    Class::of<Ink>("Ink")
        .field("width", &Ink::width, &Ink::setWidth)
        .field("colour", &Ink::colour, &Ink::setColour);

void Ink::onCreated() {
  m_parts = object().getAllBelow<Renderer>();
  // Drops parts whose nearest Ink is another one.
  std::erase_if(
      m_parts, [this](const Ref<Renderer>& part) { return part->object().getAbove<Ink>().get() != this; });
  draw();
}

void Ink::setWidth(float width) {
  m_width = width;
  draw();
}

void Ink::setColour(const Rgba& colour) {
  m_colour = colour;
  draw();
}

void Ink::draw() {
  for (const Ref<Renderer>& part : m_parts) {
    if (!part) continue;
    part->inkWidth = m_width;
    part->inkColour = m_colour;
  }
}
