// A number made of pictures, which pop up, rise, fade and shrink away together.
#pragma once

#include "engine/animation/MotionSequence.h"
#include "engine/base/Callback.h"
#include "engine/ui/Image.h"

class UIScore final : public Component {
 public:
  static const Class description;

  // Beside that place in the world, `index` steps to the side. The callback runs when it has vanished.
  void init(const std::string& text, Vec3 position, int index, const Callback<>& callback);

  std::string m_pathImage = "{0}";      // the sprite of a character
  std::vector<Ref<Image>> m_listImage;  // the layout has the first one

  // Three sizes, one after the other, and the seconds to get there.
  float m_scale1 = 1, m_scaleTime1 = 1;
  float m_scale2 = 2, m_scaleTime2 = 1;
  float m_scale3 = 0, m_scaleTime3 = 1;
  // Three ways up, each from where the last one has ended.
  float m_oneUpDis = 50, m_onerUpTime = 0.15f;
  float m_twoUpDis = -30, m_twoUpTime = 0.05f;
  float m_threeUpDis = 80, m_threerUpTime = 0.3f;
  float m_appearColorTime = 0.2f, m_disappearColorTime = 0.3f;
  float m_shiftX = 2;                          // for each step to the side,
  float m_shiftXleft = -2, m_shiftXright = 2;  // and by chance between these

 private:
  MotionSequence DoAni(Image& image);
};
