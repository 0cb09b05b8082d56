// Makes a camera flash: it changes its layers and its background for moments. Skills use it.
#pragma once

#include <optional>

#include "engine/base/Routine.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class Camera;

class CameraColorEffect final : public Component {
 public:
  static const Class description;

  // Set by the scene.
  bool m_isGame = true;  // the camera films a run, and its flashes pause with it
  Ref<Camera> m_camera;

  // For so many seconds in all, `dela2` seconds of the flash and `dela1` seconds without it take turns. During the flash
  // the camera shows the layers of the mask `layer` alone.
  void ShowCameraColor(float duration, float dela1, float dela2, const Rgba& color, int layer);
  void StopColor();

  void onEnabled() override { ResetLayer(); }  // its object was switched off during a flash

 private:
  struct Look {
    int layers = 0;
    Rgba background;
  };

  bool m_isRun() const;
  void initLayer();
  void ResetLayer();
  void show(const Look& look);
  static void showAudience(bool show);
  Routine corountine_color(Look flash, float duration, float dela1, float dela2);

  std::optional<Look> m_own;  // how the camera looks without the flash
  RoutineSlot m_flashing;
};
