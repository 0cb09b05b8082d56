/*
 * Turns elapsed time into a cover value from 0 to 1 and runs the callback when the fade is
 * complete.
 */
#include "core/fades/OstrunCameraFadeAction.h"

#include "engine/math/Math.h"

void OstrunCameraFadeAction::Fade(OstrunCameraFadeType fadeType, float duration, const Callback<>& callback) {
  this->fadeType = fadeType;
  this->duration = duration;
  this->callback = callback;
  progress = timeCurr = 0;
  enabled = true;
  OnFade();
}

void OstrunCameraFadeAction::Update(float deltaTime) {
  if (timeCurr >= duration) return;
  timeCurr += deltaTime;
  OnUpdateProgress();
  if (progress < 1 || !callback) return;
  // Cleared before the callback, which may start a new fade: that one sets enabled again and so
  // keeps its own callback below. In stays enabled, so the screen remains covered.
  if (fadeType != OstrunCameraFadeType::In) enabled = false;
  callback();
  if (!enabled) callback = nullptr;
}

void OstrunCameraFadeAction::OnUpdateProgress() {
  progress = clamp01(timeCurr / duration);
  switch (fadeType) {
    case OstrunCameraFadeType::In:
      return OnUpdate(progress);
    case OstrunCameraFadeType::Out:
      return OnUpdate(1 - progress);
    case OstrunCameraFadeType::InOut:
      // The value rises, then falls: progress 0.25 and 0.75 both give 0.5, and 0.5 gives 1.
      return OnUpdate(progress <= 0.5f ? 2 * progress : 2 - 2 * progress);
  }
}

void OstrunCameraFadeAlpha::OnUpdate(float value) {
  alpha = blend(from, to, value);
}
