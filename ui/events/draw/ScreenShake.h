// Shakes a panel, also when the next shake comes before the last one has ended.
#pragma once

#include "engine/animation/Motion.h"
#include "engine/scene/Object.h"

class ScreenShake {
 public:
  void start(Object& panel, Vec3 strength, float seconds) {
    if (m_motion.isRunning())
      panel.setLocalPosition(m_rest);
    else
      m_rest = panel.localPosition();
    m_motion.stop();
    m_motion = Motion::shakePosition(panel, seconds, strength);
  }

 private:
  Motion m_motion;
  Vec3 m_rest{0};
};
