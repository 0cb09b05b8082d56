/*
 * Makes the signals of a trigger known to layouts by name, and tells for each event whether it has
 * a listener here.
 */
#include "engine/ui/EventTrigger.h"

#include "engine/scene/Class.h"

const Class EventTrigger::description =
    Class::of<EventTrigger>("EventTrigger")
        .FIELDS(EventTrigger, clicked, entered, left, pressed, released, selected, updated, dragBegun,
                dragged, dragEnded);

bool EventTrigger::hears(Hook event) const {
  // Each pair has to match the signal that the hook's handler emits. An event without a pair
  // counts as not heard, even if a handler exists.
  static constexpr std::pair<Hook, Signal<Pointer> EventTrigger::*> kSignals[] = {
      {Hook::Click, &EventTrigger::clicked},          {Hook::PointerEnter, &EventTrigger::entered},
      {Hook::PointerExit, &EventTrigger::left},       {Hook::PointerDown, &EventTrigger::pressed},
      {Hook::PointerUp, &EventTrigger::released},     {Hook::Select, &EventTrigger::selected},
      {Hook::UpdateSelected, &EventTrigger::updated}, {Hook::BeginDrag, &EventTrigger::dragBegun},
      {Hook::Drag, &EventTrigger::dragged},           {Hook::EndDrag, &EventTrigger::dragEnded},
  };
  return std::ranges::any_of(
      kSignals, [&](const auto& one) { return one.first == event && !(this->*one.second).isEmpty(); });
}
