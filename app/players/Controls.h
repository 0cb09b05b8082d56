// The hands of a virtual player: on the keys of a remote control, or with a finger for the hero's steps and one for his blows.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Object.h"

class Controls {
 public:
  bool hasFingers = false;  // else keys

  void walk(float direction);   // below 0 to the left; 0 stands
  void strike(bool isPressed);  // with a skill, as soon as one is ready
  void letGo() { walk(0), strike(false); }

 private:
  int m_side = 0;  // to which he walks: -1, 0 or 1
  bool m_isStriking = false;
  Ref<Object> m_button;  // on which the finger lies
};
