// Lays a colour over the finished picture of the camera on its object, and fades it in. `CameraFollow` switches it on.
#pragma once

#include "engine/base/Asset.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"

struct Material;

class CameraBlur final : public Component {
 public:
  static const Class description;

  std::string CurShader;      // draws the picture under the "_Color"; without it the picture stays as it is
  float timer = 0;            // seconds since the fade began
  Rgba curColor{0, 0, 0, 0};  // in this frame

  void Init(const Rgba& color, float lerpTime);           // the fade leads to this colour
  void SetCameraEndColor(const Rgba& color, float time);  // and then within so many seconds to this one
  void Reset();

  void onEnabled() override { CheckEnable(); }
  void onFirstFrame() override { CheckEnable(); }
  void onFrame() override;
  void onImagePass() override;

 private:
  void CheckEnable();

  Rgba m_color, m_endColor{0, 0, 0, 0};
  float m_startLerpTime = 1, m_changeColorTime = 0;
  std::shared_ptr<Material> m_material;
};
