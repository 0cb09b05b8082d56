// Covers the whole screen for a moment, in black unless told otherwise.
//
//   OstrunCameraFade::Instance().FadeIn(0.3f, {*this, [this] { changeRooms(); }});   // and stays covered
//   OstrunCameraFade::Instance().FadeOut({});
#pragma once

#include "core/fades/OstrunCameraFadeAction.h"
#include "engine/scene/OstrunInstanceMono.h"

class OstrunCameraFade : public OstrunInstanceMono<OstrunCameraFade> {
 public:
  static const Class description;

  // One that is still running is replaced, and does not call back.
  void Fade(OstrunCameraFadeType fadeType, float duration, const Callback<>& callback);
  void FadeIn(const Callback<>& callback) { FadeIn(kUsual, callback); }
  void FadeOut(const Callback<>& callback) { FadeOut(kUsual, callback); }
  void FadeInOut(const Callback<>& callback) { FadeInOut(kUsual, callback); }
  void FadeIn(float duration, const Callback<>& callback) {
    Fade(OstrunCameraFadeType::In, duration, callback);
  }
  void FadeOut(float duration, const Callback<>& callback) {
    Fade(OstrunCameraFadeType::Out, duration, callback);
  }
  void FadeInOut(float duration, const Callback<>& callback) {
    Fade(OstrunCameraFadeType::InOut, duration, callback);
  }

  void SetAction(std::shared_ptr<OstrunCameraFadeAction> action) { fadeAction = std::move(action); }
  void SetTexture(const Rgba& colour);
  void SetTexture(Asset<Texture> texture);
  void SetRect();  // the whole screen
  void SetRect(float width, float height);

  void OnInstance() override;
  void onFrame() override;
  void onDisabled() override;

 private:
  static constexpr float kUsual = 0.5f;  // seconds
  OstrunCameraFadeAction& action();

  Rgba guiColor;
  Rect guiRect;
  std::shared_ptr<OstrunCameraFadeAction> fadeAction;
};
