#include "engine/scene/Standstill.h"

#include "engine/base/Clock.h"
#include "engine/base/Global.h"

namespace {

Global<Refs<Object>> held;
Global<double> beganAt, lost;  // seconds

}  // namespace

void Standstill::begin(const Refs<Object>& tops) {
  end();
  *held = tops;
  *beganAt = Clock::now();
}

void Standstill::end() {
  *lost = Clock::now() - now();
  held->clear();
}

double Standstill::now() {
  return (held->empty() ? Clock::now() : *beganAt) - *lost;
}

bool Standstill::holds(const Object& object) {
  if (held->empty()) return false;
  for (const Object* one = &object; one; one = one->parent())
    if (std::ranges::find(*held, Handle(one), &Ref<Object>::handle) != held->end()) return true;
  return false;
}

bool Standstill::holds(const Entity& one) {
  if (held->empty()) return false;
  auto component = dynamic_cast<const Component*>(&one);
  auto object = component ? &component->object() : dynamic_cast<const Object*>(&one);
  return object && holds(*object);
}
