// Something that one part of the game tells all others through the `GameEventDispatcher`. Each kind of event is a class
// with a tag of its own.
//
//   struct DoorOpenedEvent : GameEvent {
//     static constexpr const char* Tag = "DoorOpenedEvent";
//     explicit DoorOpenedEvent(int door) : GameEvent(Tag), door(door) {}
//     int door;
//   };
#pragma once

#include <string_view>

#include "engine/base/Ref.h"

class Component;

struct GameEvent {
  explicit GameEvent(const char* tag) : _TAG(tag) {}
  virtual ~GameEvent() = default;

  const char* const _TAG;
};

// The sender of an event: a component, a name, or none.
struct Sender {
  Sender() = default;
  Sender(std::nullptr_t) {}
  Sender(const Component& component);
  Sender(const char* name) : name(name) {}

  bool is(const Component& other) const;

  Ref<Component> component;
  std::string_view name;
};
