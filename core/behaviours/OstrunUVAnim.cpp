/*
 * Adds speed times frame time to `currOffset`, wraps it and writes it to the material.
 * `SetMaterial` records the offset of a usable material, and destruction writes the recorded one
 * back.
 */
#include "core/behaviours/OstrunUVAnim.h"

#include "engine/base/Clock.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class OstrunUVAnim::description =
    Class::of<OstrunUVAnim>("OstrunUVAnim")
        .field("animMaterial", &OstrunUVAnim::m_material)
        .FIELDS(OstrunUVAnim, offsetSpeed, offsetMin, offsetMax);

void OstrunUVAnim::SetMaterial(Asset<Material> material) {
  m_material = std::move(material);
  CheckMaterial() ? setEnabled(false) : Init();
}

bool OstrunUVAnim::CheckMaterial() const {
  return !m_material || !m_material->getTexture();
}

void OstrunUVAnim::Init() {
  defOffset = currOffset = m_material->offset;
}

float OstrunUVAnim::GetOffset(float offset, float min, float max) {
  // A shift of 1 is a whole texture, so a repeating picture does not jump: with a maximum of 1,
  // 1.02 becomes 0.02. One call shifts once at most.
  return offset > max ? offset - 1 : offset < min ? offset + 1 : offset;
}

void OstrunUVAnim::onFirstFrame() {
  Ref<Renderer> renderer = object().get<Renderer>();
  if (!renderer) return setEnabled(false);
  if (!m_material) SetMaterial(renderer->sharedMaterial());
}

void OstrunUVAnim::onFrame() {
  if (CheckMaterial()) return setEnabled(false);
  for (int axis : {0, 1})
    if (offsetSpeed[axis] != 0)
      currOffset[axis] =
          GetOffset(currOffset[axis] + offsetSpeed[axis] * Clock::delta(), offsetMin[axis], offsetMax[axis]);
  m_material->offset = currOffset;
}

void OstrunUVAnim::onDestroyed() {
  // The material can be shared, so the offset would otherwise stay where the animation left it.
  if (!CheckMaterial()) m_material->offset = defOffset;
}
