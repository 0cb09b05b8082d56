/*
 * Draws a cover over the screen while a fade runs. Fade hands the timing to an action and enables
 * the component; onFrame advances the action, copies its alpha and passes the cover to Graphics.
 * Once the action is no longer enabled, the component switches itself off and onDisabled takes the
 * cover away.
 */
#include "core/fades/OstrunCameraFade.h"

#include "engine/base/Clock.h"
#include "engine/render/Graphics.h"
#include "engine/render/Screen.h"
#include "engine/render/Texture.h"

const Class OstrunCameraFade::description = Class::of<OstrunCameraFade>("OstrunCameraFade");

void OstrunCameraFade::OnInstance() {
  DontDestroy();
  SetRect();
  setEnabled(false);
}

void OstrunCameraFade::Fade(OstrunCameraFadeType fadeType, float duration, const Callback<>& callback) {
  action().Fade(fadeType, duration, callback);
  setEnabled(true);
}

OstrunCameraFadeAction& OstrunCameraFade::action() {
  if (!fadeAction) {
    // Must be set before SetTexture, which calls action() again and would otherwise recurse
    // without end.
    fadeAction = std::make_shared<OstrunCameraFadeAlpha>();
    SetTexture(Rgba{0, 0, 0, 1});
  }
  return *fadeAction;
}

void OstrunCameraFade::SetTexture(const Rgba& colour) {
  SetTexture(Texture::make(1, 1, {colour.to8()}));
}

void OstrunCameraFade::SetTexture(Asset<Texture> texture) {
  action().texture = std::move(texture);
}

void OstrunCameraFade::SetRect() {
  SetRect(Screen::pixels.x, Screen::pixels.y);
}

void OstrunCameraFade::SetRect(float width, float height) {
  guiRect.width = width;
  guiRect.height = height;
}

void OstrunCameraFade::onFrame() {
  if (!fadeAction || !fadeAction->enabled) return setEnabled(false);
  // Its callback may set another action, so it is kept until the end of the call.
  std::shared_ptr<OstrunCameraFadeAction> running = fadeAction;
  running->Update(Clock::delta());
  // The callback may have cleared the action through SetAction, leaving no alpha to read.
  if (!fadeAction) return;
  guiColor.a = fadeAction->alpha;
  Graphics::setCover({fadeAction->texture, guiRect, guiColor});
}

void OstrunCameraFade::onDisabled() {
  Graphics::setCover({});
}
