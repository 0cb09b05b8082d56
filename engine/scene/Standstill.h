// Objects for which no time passes while others go on, such as a fight behind the panel of its pause. They and all below them get no
// frame and hear of no contact, and their routines, tweens, clips, particles and delayed calls wait.
//
//   Standstill::begin({fight, hud});
//   Standstill::end();
//
// What is new at the top of the scene meanwhile goes on. Another scene ends it, too.
#pragma once

#include "engine/base/Global.h"
#include "engine/scene/Object.h"

class Standstill {
 public:
  static void begin(const Refs<Object>& tops);
  static void end();
  static double now();  // as Clock::now(), without the time of all standstills; for what belongs to a fight
  // An object or a component. Each hook asks, so this is a look at one byte while nothing is held.
  template <class T>
  static bool holds(const T& one) {
    return *s_isOn && isHeld(one);
  }

 private:
  static bool isHeld(const Object& object);
  static bool isHeld(const Entity& one);

  static inline Global<bool> s_isOn;
  static inline Global<Refs<Object>> s_held;
};
