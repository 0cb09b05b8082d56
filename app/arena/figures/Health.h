// The health of a figure. It is full whenever the figure is switched on.
//
//   hero->health().changed.add(*this, [this](float share) { m_gauge->setValue(share); });
#pragma once

#include "engine/scene/Signal.h"

class Health : public Component {
 public:
  static const Class description;

  float maximum = 100;
  Signal<float> changed;  // the share that is left, 0 to 1

  float left() const { return m_left; }
  bool isGone() const { return m_left <= 0; }
  void change(float points);

  void onEnabled() override;

 private:
  float m_left = 0;
};
