// One property as a bar: how far the thing has got, and behind it how far the next level brings it.
//
//   bar->Init(true, "攻击", 18, 22, 38);
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Slider.h"

class Text;

class SliderProperty final : public Component {
 public:
  static const Class description;

  Ref<Text> m_name, m_curValue;
  Ref<Slider> m_curSlider, m_nextSlider;

  void Init(bool isShow, const std::string& name, float curValue, float nextValue, float maxValue);
  static std::string textOf(const std::string& name, float value);  // speeds have a "%" behind them
};
