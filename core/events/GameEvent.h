// What is announced to whoever listens. Each kind of event has a class that names its tag; see
// `GameEventDispatcher`.
//
//   struct DoorOpenedEvent : GameEvent {
//     static constexpr const char* Tag = "DoorOpenedEvent";
//     explicit DoorOpenedEvent(int door) : GameEvent(Tag), door(door) {}
//     int door;
//   };
#pragma once

#include <string>

#include "engine/base/Ref.h"

class Component;

struct GameEvent {
  explicit GameEvent(std::string tag) : _TAG(std::move(tag)) {}
  virtual ~GameEvent() = default;

  const std::string _TAG;
};

// Who raised an event: nobody in particular, a component, or something with a name.
struct Sender {
  Sender() = default;
  Sender(std::nullptr_t) {}
  Sender(const Component& component);
  Sender(const char* name) : name(name) {}

  bool is(const Component& other) const;

  Ref<Component> component;
  std::string_view name;
};
