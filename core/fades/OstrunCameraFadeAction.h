// Decides how a fade of the screen looks at each moment.
#pragma once

#include <memory>

#include "engine/base/Asset.h"
#include "engine/base/Callback.h"

struct Texture;

enum class OstrunCameraFadeType { In = 1, Out = 2, InOut = 3 };  // covers the screen, clears it, or does both

class OstrunCameraFadeAction {
 public:
  virtual ~OstrunCameraFadeAction() = default;

  void Fade(OstrunCameraFadeType fadeType, float duration, const Callback<>& callback);
  void Update(float deltaTime);

  bool enabled = false;
  float alpha = 0;  // how much of `texture` covers the screen
  Asset<Texture> texture;

 protected:
  virtual void OnFade() = 0;  // before each fade
  virtual void OnUpdate(float value) = 0;

 private:
  void OnUpdateProgress();

  float duration = 1;
  OstrunCameraFadeType fadeType = OstrunCameraFadeType::InOut;
  Callback<> callback;
  float progress = 0, timeCurr = 0;
};

class OstrunCameraFadeAlpha : public OstrunCameraFadeAction {
 public:
  float to = 1, from = 0;

 protected:
  void OnFade() override { to = 1, from = 0; }
  void OnUpdate(float value) override;
};
