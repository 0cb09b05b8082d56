#include "core/effects/Tint.h"

#include "engine/scene/Class.h"

const Class Tint::description =
    Class::of<Tint>("Tint")
        .field("flash", &Tint::m_flash, &Tint::paint)
        .field("alpha", &Tint::m_alpha, &Tint::paint);

void Tint::onCreated() {
  for (const Ref<Renderer>& part : object().getAllBelow<Renderer>())
    if (part->sharedMaterial()->has("_Type")) m_parts.add(*part);
  m_paintedFlash = kNoFlash, m_paintedAlpha = 1;  // a clip may have written before there were parts
  paint();
}

void Tint::paint() {
  // Clips write in every frame, even when nothing changes.
  if (m_flash == m_paintedFlash && m_alpha == m_paintedAlpha) return;
  m_paintedFlash = m_flash;
  m_paintedAlpha = m_alpha;
  for (Renderer& part : m_parts) {
    part.material().setColour("_Color", m_flash);
    part.material().setFloat("_Alpha", m_alpha);
  }
}
