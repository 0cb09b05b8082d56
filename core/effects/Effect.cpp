/*
 * Remembers the scale, colours and particle values found at creation, and derives what is shown
 * from these and the present colour and size. The setters store their value and apply it anew.
 */
#include "core/effects/Effect.h"

#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class Effect::description =
    Class::of<Effect>("Effect")
        .field("colour", &Effect::colour, &Effect::setColour)
        .field("size", &Effect::size, &Effect::setSize);

void Effect::onCreated() {
  // Must be read before apply, which overwrites it.
  m_scale = object().localScale();
  for (const Ref<Renderer>& part : object().getAllBelow<Renderer>()) m_parts.push_back({part, part->colour});
  for (const Ref<ParticleSystem>& spray : object().getAllBelow<ParticleSystem>())
    m_sprays.push_back({spray, spray->startSize, spray->startSpeed, spray->radius, spray->pull});
  apply();
}

void Effect::setColour(const Rgba& colour) {
  m_colour = colour;
  // Before onCreated there are no parts, so the colour waits for the apply made there.
  if (!m_parts.empty()) apply();
}

void Effect::setSize(float size) {
  m_size = size;
  if (!m_parts.empty()) apply();
}

void Effect::apply() {
  // Works from the remembered scale: size 2 and then 3 gives three times the original, not six.
  object().setLocalScale(m_scale * m_size);
  for (const Part& part : m_parts)
    if (part.renderer) part.renderer->colour = part.colour * m_colour;
  for (const Spray& spray : m_sprays) {
    if (!spray.particles) continue;
    spray.particles->startSize = spray.size * m_size;
    spray.particles->startSpeed = spray.speed * m_size;
    spray.particles->radius = spray.radius * m_size;
    spray.particles->pull = spray.pull * m_size;
  }
}
