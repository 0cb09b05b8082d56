// How much of a buff's time is left, and how many percent it gives.
#pragma once

#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"

class BuffAdd final : public Component {
 public:
  static const Class description;

  Ref<Slider> m_slider;
  Ref<Text> m_text;

  void init(float progress, float add);  // hides it at 0

  void onCreated() override { m_slider->setMaximum(1); }
};
