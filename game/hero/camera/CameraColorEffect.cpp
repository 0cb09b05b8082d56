/*
 * A routine switches the camera between the look of the flash and its own look until the duration
 * is used up. `initLayer` saves the own look in `m_own` before the first change, and `ResetLayer`
 * puts it back and empties `m_own`, whether the flash ran out, was stopped or its object was
 * enabled again.
 */
#include "game/hero/camera/CameraColorEffect.h"

#include "engine/base/Clock.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/run/control/GameControl.h"
#include "game/run/control/Master.h"

const Class CameraColorEffect::description =
    Class::of<CameraColorEffect>("CameraColorEffect").FIELDS(CameraColorEffect, m_isGame, m_camera);

void CameraColorEffect::ShowCameraColor(
    float duration, float dela1, float dela2, const Rgba& color, int layer) {
  m_flashing.start(*this, &CameraColorEffect::corountine_color, Look{layer, color}, duration, dela1, dela2);
}

void CameraColorEffect::StopColor() {
  m_flashing.stop();
  // A stopped routine doesn't reach its own `ResetLayer`, so the look is restored here.
  ResetLayer();
}

Routine CameraColorEffect::corountine_color(Look flash, float duration, float dela1, float dela2) {
  initLayer();
  bool isFlash = true;
  show(flash);
  // With `dela2` 0.2 and `dela1` 0.1, the flash shows until 0.2, the own look until 0.3, then the
  // flash again until 0.5.
  for (float elapsed = 0, left = dela2; elapsed < duration;) {
    if (left <= 0) {
      isFlash = !isFlash;
      show(isFlash ? flash : *m_own);
      left = isFlash ? dela2 : dela1;
    }
    co_await nextFrame();
    // During a pause neither time runs, and the camera keeps the look it has.
    if (!m_isRun()) continue;
    elapsed += Clock::delta();
    left -= Clock::delta();
  }
  ResetLayer();
}

bool CameraColorEffect::m_isRun() const {
  const auto& control = GameControl::instance;
  return !m_isGame || Master::IsGameRun() || (control && control->PKEND);
}

// A flash that follows another one finds the camera in the other's colours.
void CameraColorEffect::initLayer() {
  if (!m_own) m_own = Look{m_camera->mask, m_camera->background};
  if (GameControl::instance && GameControl::instance->isPKMode) showAudience(false);
}

void CameraColorEffect::ResetLayer() {
  // Without a flash there is nothing saved, and the camera keeps its mask and background.
  if (m_own) show(*m_own);
  m_own.reset();
  showAudience(true);
  // A skill switches the second camera off for its flash.
  const auto& cameras = CameraFollow::instance;
  if (m_isGame && cameras && cameras->cam.size() > 1) cameras->cam[1]->setEnabled(true);
}

void CameraColorEffect::show(const Look& look) {
  m_camera->mask = look.layers;
  m_camera->background = look.background;
}

void CameraColorEffect::showAudience(bool show) {
  const auto& cameras = CameraFollow::instance;
  if (cameras && cameras->audienceCamera) cameras->audienceCamera->setEnabled(show);
}
