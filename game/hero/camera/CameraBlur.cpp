/*
 * `onFrame` works out the colour of the moment from one timer, and `onImagePass` draws the picture
 * through the material with it. The timer first covers the fade from clear to the first colour,
 * then the change to the end colour. `Init` doesn't touch the timer, so a new fade needs `Reset`
 * before it.
 */
#include "game/hero/camera/CameraBlur.h"

#include "engine/base/Clock.h"
#include "engine/device/Platform.h"
#include "engine/render/Graphics.h"
#include "engine/render/Material.h"
#include "engine/scene/Class.h"

const Class CameraBlur::description =
    Class::of<CameraBlur>("CameraBlur").field("CurShader", &CameraBlur::CurShader);

namespace {

constexpr int kLeastMemory = 512;  // MB on the graphics card
constexpr Rgba kClear{0, 0, 0, 0};

}  // namespace

void CameraBlur::CheckEnable() {
  // This also runs on enabling, so on a weak card the component switches itself off again.
  if (platform.graphicsMemory < kLeastMemory) setEnabled(false);
}

void CameraBlur::Init(const Rgba& color, float lerpTime) {
  m_color = m_endColor = color;
  // This drops an end colour set earlier, so `SetCameraEndColor` has to follow `Init`.
  m_changeColorTime = 0;
  m_startLerpTime = lerpTime;
  if (lerpTime <= 0) curColor = color;
}

void CameraBlur::SetCameraEndColor(const Rgba& color, float time) {
  m_endColor = color;
  m_changeColorTime = time;
}

void CameraBlur::Reset() {
  timer = 0;
  curColor = kClear;
}

void CameraBlur::onFrame() {
  if (timer < m_startLerpTime) {
    timer += Clock::delta();
    curColor = blend(kClear, m_color, timer / m_startLerpTime);
  } else if (m_changeColorTime > 0) {
    if (timer < m_startLerpTime + m_changeColorTime) timer += Clock::delta();
    // With a fade of 1 second and a change of 2, the timer at 2 gives (2 - 1) / 2, halfway to the
    // end colour.
    curColor = blend(m_color, m_endColor, (timer - m_startLerpTime) / m_changeColorTime);
  } else {
    curColor = m_color;
  }
}

void CameraBlur::onImagePass() {
  if (CurShader.empty()) return;
  if (!m_material) m_material = Material::make(CurShader);
  m_material->setColour("_Color", curColor);
  Graphics::drawThrough(*m_material);
}
