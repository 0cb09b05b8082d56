/*
 * Swaps the meshes of a figure for painted ones and notes each pair, so that takeOff() can undo
 * it.
 */
#include "engine/render/Paint.h"

#include "engine/scene/Class.h"

const Class Paint::description =
    Class::of<Paint>("Paint")
        .field("palette", &Paint::palette, &Paint::setPalette)
        .field("figure", &Paint::figure);

void Paint::setPalette(Asset<Palette> palette) {
  // Comes first, so that apply() notes the figure's former meshes and not the painted ones.
  takeOff();
  m_palette = std::move(palette);
  if (isRunning()) apply();
}

void Paint::apply() {
  if (!m_palette) return;
  Object& whole = figure ? *figure : object();
  for (const Ref<MeshRenderer>& renderer : whole.getAllBelow<MeshRenderer>()) {
    auto painted = m_palette->painted(renderer->mesh);
    if (painted == renderer->mesh) continue;
    m_parts.push_back({renderer, std::exchange(renderer->mesh, painted), painted});
  }
}

void Paint::takeOff() {
  // Leaves alone renderers that are gone or have been given another mesh since.
  for (Part& part : std::exchange(m_parts, {}))
    if (part.renderer && part.renderer->mesh == part.painted) part.renderer->mesh = part.before;
}
