// The hands of a virtual player: on the keys of a remote control, or with a finger for the hero's steps and one for his blows.
#pragma once

#include "engine/math/Math.h"

class Controls {
 public:
  bool hasFingers = false;  // else keys

  void walk(float direction);  // below 0 to the left; 0 stands
  void strike(bool isPressed);
  void letGo() { walk(0), strike(false); }

 private:
  // Touches a widget of the HUD, so many units beside its middle, or lifts the finger.
  static void touch(int finger, const char* widget, float aside, bool isDown);

  int m_side = 0;  // to which he walks: -1, 0 or 1
  bool m_isStriking = false;
};
