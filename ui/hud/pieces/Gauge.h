// A bar with a text such as "80/100". It jumps to a value or runs there.
//
//   m_gauge->setMaximum(100);
//   m_gauge->jumpTo(80);
//   m_gauge->runTo(55, 0.5f);      // from where it is now
#pragma once

#include "engine/animation/Motion.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"

class Gauge final : public Component {
 public:
  static const Class description;

  Ref<Slider> m_slider;
  Ref<Text> m_text;  // may be missing

  void setMaximum(int maximum) { m_slider->setMaximum(float(maximum)); }
  float value() const { return m_slider->value(); }
  void jumpTo(int value);
  void runTo(int value, float seconds);

 private:
  void show(float value);

  Motion m_running;
};
