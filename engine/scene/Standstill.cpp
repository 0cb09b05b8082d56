/*
 * Keeps a clock that stops during a standstill, and tells whether an object is a held one or
 * stands below one.
 */
#include "engine/scene/Standstill.h"

#include "engine/base/Clock.h"

namespace {

Global<double> beganAt, lost;  // seconds

}  // namespace

void Standstill::begin(const Refs<Object>& tops) {
  end();
  *s_held = tops;
  *s_isOn = true;
  *beganAt = Clock::now();
}

// `now` must be read while `s_isOn` is unchanged: for a first standstill from 10 to 14 it gives
// 10, so `lost` becomes 4.
void Standstill::end() {
  *lost = Clock::now() - now();
  *s_isOn = false;
}

double Standstill::now() {
  return (*s_isOn ? *beganAt : Clock::now()) - *lost;
}

bool Standstill::isHeld(const Object& object) {
  for (const Object* one = &object; one; one = one->parent())
    if (std::ranges::find(*s_held, Handle(one), &Ref<Object>::handle) != s_held->end()) return true;
  return false;
}

bool Standstill::isHeld(const Entity& one) {
  auto component = dynamic_cast<const Component*>(&one);
  auto object = component ? &component->object() : dynamic_cast<const Object*>(&one);
  return object && isHeld(*object);
}
