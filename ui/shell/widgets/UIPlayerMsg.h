// The hero's portrait with his health.
#pragma once

#include "engine/animation/TweenAnimation.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"

class UIPlayerMsg : public Component {
 public:
  static const Class description;

  Ref<Slider> m_slider;
  Ref<Text> m_text;  // "80/100"
  Ref<Image> m_imageIcon;
  Ref<TweenAnimation> m_tweenAnimation;  // plays at each change; may be missing

  void initRole(const std::string& icon);
  void UpdatePlaeyrBlood(bool isShowTween);
};
