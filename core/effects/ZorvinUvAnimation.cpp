/*
 * Scrolls the materials of an object by adding to a running offset in each frame. Tiling is
 * written once on creation, the offset in each frame on top of the start offset. Switching off
 * goes through m_isEnable: onFrame sees the cleared flag and disables the component.
 */
#include "core/effects/ZorvinUvAnimation.h"

#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Class.h"

const Class ZorvinUvAnimation::description =
    Class::of<ZorvinUvAnimation>("ZorvinUvAnimation")
        .FIELDS(ZorvinUvAnimation, fTilingX, fTilingY, fStartOffsetX, fStartOffsetY, fScrollSpeedX,
                fScrollSpeedY, fDurationTime, scrollCurve)
        .field("isEnable", &ZorvinUvAnimation::isEnable, &ZorvinUvAnimation::setIsEnable);

namespace {

template <class Use>
void eachMaterial(const Object& object, Use&& use) {
  Renderer& renderer = *object.get<Renderer>();
  for (int i = 0; i < renderer.materialCount(); ++i) use(renderer.material(i));
}

}  // namespace

void ZorvinUvAnimation::onCreated() {
  eachMaterial(object(), [this](Material& material) { material.tiling = {fTilingX, fTilingY}; });
}

void ZorvinUvAnimation::setIsEnable(bool isEnable) {
  m_isEnable = isEnable;
  // No frame comes while the component is disabled, so setting the flag must also wake it.
  if (isEnable) setEnabled(true);
}

void ZorvinUvAnimation::onFrame() {
  m_isEnable ? UpdateFrame() : setEnabled(false);
}

void ZorvinUvAnimation::UpdateFrame() {
  if (fDurationTime < 0) return Console::warning("'fDurationTime' is wrong!");
  // With duration 0 this is the frame time; with duration 2 and the clock at 3 it is the curve's
  // value at 1.5.
  float passed = fDurationTime == 0 ? Clock::delta() : scrollCurve.at(float(Clock::now()) / fDurationTime);
  offsetX += fScrollSpeedX * passed;
  offsetY += fScrollSpeedY * passed;
  eachMaterial(object(), [this](Material& material) {
    material.offset = {fStartOffsetX + offsetX, fStartOffsetY + offsetY};
  });
}
