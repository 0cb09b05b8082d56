// Fades the whole screen to black, or to another colour or texture, and back.
//
//   OstrunCameraFade::Instance().FadeIn(0.3f, {*this, [this] { changeRooms(); }});   // the screen stays covered
//   OstrunCameraFade::Instance().FadeOut({});
#pragma once

#include "core/fades/OstrunCameraFadeAction.h"
#include "engine/scene/OstrunInstanceMono.h"

class OstrunCameraFade : public OstrunInstanceMono<OstrunCameraFade> {
 public:
  static const Class description;

  // A new fade replaces one that is still running, whose callback is then not called.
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
