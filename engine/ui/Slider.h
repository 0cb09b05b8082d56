// Shows a value between two ends by a bar that is filled up to the value. A finger can change the value, unless the
// slider is not interactable.
#pragma once

#include "engine/scene/Signal.h"
#include "engine/ui/Control.h"

class Slider final : public Control {
 public:
  static const Class description;

  float minimum() const { return m_minimum; }
  float maximum() const { return m_maximum; }
  float value() const { return kept(m_value); }
  float share() const;  // the value as a share of the range, from 0 to 1; 0 if the range is empty
  // The value always stays between the ends.
  void setMinimum(float minimum) { set(minimum, m_maximum, m_value); }
  void setMaximum(float maximum) { set(m_minimum, maximum, m_value); }
  void setValue(float value) { set(m_minimum, m_maximum, value); }

  Signal<float> changed;
  Ref<Rectangle> fill;    // the filled part of the bar
  Ref<Rectangle> handle;  // the knob at its end

  void onCreated() override;
  void onPointerDown(const Pointer& pointer) override;
  void onDrag(const Pointer& pointer) override { follow(pointer); }

 private:
  void set(float minimum, float maximum, float value);
  void follow(const Pointer& pointer);
  float kept(float value) const;  // the nearest value between the ends
  void show();

  bool m_isCreated = false;  // before that, the layout may still change the ends
  float m_minimum = 0, m_maximum = 1, m_value = 0;
};
