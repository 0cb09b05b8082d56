/*
 * Collects the materials that can flash or fade once, in find, and afterwards writes only to
 * those. The setters act at once, while step carries a running flash on from frame to frame.
 */
#include "game/enemies/figures/EnemyLook.h"

#include "engine/scene/Object.h"

namespace {

// Only the materials of figures have it. In all others "_Color" is the colour itself, not a flash over it.
constexpr const char* kOnlyOnFigures = "_Type";

}  // namespace

std::vector<EnemyLook::Part> EnemyLook::partsWith(std::string_view property, const Object& top) {
  std::vector<Part> parts;
  for (const Ref<Renderer>& renderer : top.getAllBelow<Renderer>())
    for (int i = 0; i < renderer->materialCount(); ++i)
      if (renderer->sharedMaterial(i)->has(property)) parts.push_back({renderer, i});
  return parts;
}

void EnemyLook::find(const Object& coloured, const Object& fading) {
  m_coloured = partsWith(kOnlyOnFigures, coloured);
  m_fading = partsWith("_Alpha", fading);
}

void EnemyLook::reset() {
  setType(0);
  setFade(1);
  stopFlash();
}

void EnemyLook::stopFlash() {
  m_direction = 0;
  m_alpha = 0;
  setFlash(0);
}

void EnemyLook::step(float seconds, float maxAlpha, float duration) {
  if (m_direction == 0 || m_coloured.empty()) return;
  // The flash rises in half its duration and falls in the other. With maxAlpha 0.8, duration 0.4
  // and frames of 0.1 it goes 0.4, 0.8, 0.4, 0 and ends. A duration shorter than the frame counts
  // as one frame, which gives full strength at once and nothing in the next.
  m_alpha += m_direction * seconds * maxAlpha * 2 / std::max(duration, seconds);
  if (m_alpha >= maxAlpha) m_direction = -1;
  m_alpha = std::clamp(m_alpha, 0.0f, maxAlpha);
  if (m_alpha == 0) m_direction = 0;
  setFlash(m_alpha);
}

void EnemyLook::setFlash(float alpha) {
  for (const Part& part : m_coloured)
    part.renderer->material(part.material).setColour("_Color", {1, 1, 1, alpha});
}
void EnemyLook::setType(int type) {
  for (const Part& part : m_coloured) part.renderer->material(part.material).setInt("_Type", type);
}
void EnemyLook::setFade(float alpha) {
  for (const Part& part : m_fading) part.renderer->material(part.material).setFloat("_Alpha", alpha);
}
