// Presses a direction twice in a row, which makes the hero roll, and waits until he is up again.
#pragma once

#include "app/players/Controls.h"

class RollKeys {
 public:
  explicit RollKeys(float rollSeconds) : m_roll(rollSeconds) {}

  bool isOn() const { return m_part > 0; }
  void begin(float side);
  void goOn(Controls& controls);  // in each frame, from the one on in which it has begun

 private:
  float m_roll;
  float m_side = 0;
  int m_part = 0;    // a pause, a press, a pause, a press, and the roll itself
  float m_left = 0;  // seconds of this part
};
