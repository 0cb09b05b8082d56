// Moves the textures of all materials of its object, evenly or by a curve.
#pragma once

#include "engine/base/Curve.h"
#include "engine/scene/Component.h"

class ZorvinUvAnimation : public Component {
 public:
  static const Class description;

  float fTilingX = 1, fTilingY = 1;
  float fStartOffsetX = 0, fStartOffsetY = 0;
  float fScrollSpeedX = 0, fScrollSpeedY = 0;  // a second; with a duration, in each frame and times the curve
  float fDurationTime = 0;  // seconds in which the curve passes; without it the speed is even
  Curve scrollCurve{.keys = {{0, 0, 1, 1}, {1, 1, 1, 1}}};

  bool isEnable() const { return m_isEnable; }
  void setIsEnable(bool isEnable);
  void UpdateFrame();

  void onCreated() override;
  void onFrame() override;

 private:
  float offsetX = 0, offsetY = 0;
  bool m_isEnable = true;
};
