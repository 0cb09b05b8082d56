/*
 * Gives all parts of a figure the same flash colour and alpha. Both fields are registered together
 * with paint, which passes them on to the materials.
 */
#include "app/arena/figures/Skin.h"

#include "engine/scene/Class.h"

const Class Skin::description = Class::of<Skin>("Skin")
                                    .field("flash", &Skin::m_flash, &Skin::paint)
                                    .field("alpha", &Skin::m_alpha, &Skin::paint);

void Skin::onCreated() {
  m_parts = object().getAllBelow<Renderer>();
  // Only parts drawn with the "Figure" shader are painted; others below the object keep their
  // look.
  std::erase_if(m_parts, [](const auto& part) { return part->sharedMaterial()->shader().name != "Figure"; });
  paint();
}

void Skin::paint() {
  if (m_flash == m_paintedFlash && m_alpha == m_paintedAlpha) return;  // clips write every frame
  m_paintedFlash = m_flash;
  m_paintedAlpha = m_alpha;
  for (const Ref<Renderer>& part : m_parts) {
    part->material().setColour("_Color", m_flash);
    part->material().setFloat("_Alpha", m_alpha);
  }
}
