// How a number jumps out of something: it pops up, rises, sinks a little, rises again and shrinks away.
#pragma once

#include "engine/animation/MotionSequence.h"
#include "engine/scene/Component.h"

class JumpingNumber : public Component {
 public:
  static const Class description;

  // Three sizes, one after the other, and the seconds to get there.
  float m_scale1 = 1, m_scaleTime1 = 1;
  float m_scale2 = 2, m_scaleTime2 = 1;
  float m_scale3 = 0, m_scaleTime3 = 1;
  // Each way begins where the last one has ended.
  float m_oneUpDis = 50, m_onerUpTime = 0.15f;
  float m_twoUpDis = -30, m_twoUpTime = 0.05f;
  float m_threeUpDis = 80, m_threerUpTime = 0.3f;

  float m_shiftX = 2;                          // to its side,
  float m_shiftXleft = -2, m_shiftXright = 2;  // and somewhere between these, far from the last one
  float m_stepY = 0;                           // of three numbers, each begins so much higher

 protected:
  void placeBeside(Vec3 place, int side);
  MotionSequence jump(Object& number) const;
};
