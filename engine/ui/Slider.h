// A value between two ends, shown by how far the bar is filled. Those that only show something are not interactable
// and not touchable.
#pragma once

#include "engine/scene/Signal.h"
#include "engine/ui/Control.h"

class Slider final : public Control {
 public:
  static const Class description;

  float minimum() const { return m_minimum; }
  float maximum() const { return m_maximum; }
  float value() const { return kept(m_value); }
  float share() const;  // of the way, 0 to 1; an empty range shows 0
  // The value is kept between the ends whichever of them changes.
  void setMinimum(float minimum) { set(minimum, m_maximum, m_value); }
  void setMaximum(float maximum) { set(m_minimum, maximum, m_value); }
  void setValue(float value) { set(m_minimum, m_maximum, value); }

  Signal<float> changed;
  Ref<Rectangle> fill;    // reaches from the left end to the value
  Ref<Rectangle> handle;  // sits on the value

  void onCreated() override;
  void onPointerDown(const Pointer& pointer) override;
  void onDrag(const Pointer& pointer) override { follow(pointer); }

 private:
  void set(float minimum, float maximum, float value);
  void follow(const Pointer& pointer);
  float kept(float value) const;  // between the ends
  void show();

  bool m_isCreated = false;  // before, the ends may still be on their way
  float m_minimum = 0, m_maximum = 1, m_value = 0;
};
