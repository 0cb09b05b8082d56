// One listener of the event bus: a member function together with its object, or a free function. Two of the
// same object and function are the same listener. It takes as much as it wants to know:
//
//   void refresh();
//   void onDoor(const DoorOpenedEvent& event);
//   void onDoor(const Sender& sender, const DoorOpenedEvent& event);
#pragma once

#include <array>
#include <bit>
#include <functional>

#include "core/events/GameEvent.h"

class OnGameEvent {
 public:
  template <class Event, class T, class Function>
  static OnGameEvent member(const T& target, Function function) {
    OnGameEvent listener;
    listener.m_target = Handle(&target);
    listener.m_function = std::bit_cast<FunctionBits>(function);
    listener.m_call = [](Entity* target, FunctionBits bits, const Sender& sender, const GameEvent& event) {
      deliver<Event>(std::bind_front(std::bit_cast<Function>(bits), static_cast<T*>(target)), sender, event);
    };
    return listener;
  }

  template <class Event, class... A>
  static OnGameEvent free(void (*function)(A...)) {
    OnGameEvent listener;
    listener.m_function = {std::bit_cast<std::ptrdiff_t>(function)};
    listener.m_call = [](Entity*, FunctionBits bits, const Sender& sender, const GameEvent& event) {
      deliver<Event>(std::bit_cast<void (*)(A...)>(bits[0]), sender, event);
    };
    return listener;
  }

  // The same, but over as soon as the component is switched off.
  OnGameEvent whileRunning(const Component& component) const;

  bool isOver() const;                                                  // nobody is there to hear anything
  void operator()(const Sender& sender, const GameEvent& event) const;  // what it throws is logged
  bool operator==(const OnGameEvent& other) const;

 private:
  using FunctionBits = std::array<std::ptrdiff_t, 2>;  // the bits of a pointer to any member function

  template <class Event, class Call>
  static void deliver(const Call& call, const Sender& sender, const GameEvent& event) {
    auto fitting = dynamic_cast<const Event*>(&event);
    if (!fitting) return;  // another class with the same tag
    if constexpr (std::is_invocable_v<Call>)
      call();
    else if constexpr (std::is_invocable_v<Call, const Event&>)
      call(*fitting);
    else
      call(sender, *fitting);
  }

  Handle m_target;  // nobody, for a free function
  int m_run = 0;    // which run of its component it belongs to; 0: to all
  FunctionBits m_function{};
  void (*m_call)(Entity*, FunctionBits, const Sender&, const GameEvent&) = nullptr;
};
