// One listener of the event bus: a member function together with its object, or a free function. A function has only
// the parameters that it needs:
//
//   void refresh();
//   void onDoor(const DoorOpenedEvent& event);
//   void onDoor(const Sender& sender, const DoorOpenedEvent& event);
//
// The same function of the same object is the same listener.
#pragma once

#include <functional>

#include "core/events/GameEvent.h"
#include "engine/base/Method.h"

class OnGameEvent {
 public:
  template <class Event, class T, class F, class C>
  static OnGameEvent member(const T& target, F C::*function) {
    OnGameEvent listener;
    listener.m_target = Handle(&target);
    listener.m_method = Method(target, function);
    listener.m_call = [](const OnGameEvent& self, const Sender& sender, const GameEvent& event) {
      deliver<Event>(std::bind_front(self.m_method.template as<F>(), self.m_target.target()), sender, event);
    };
    return listener;
  }

  template <class Event, class... A>
  static OnGameEvent free(void (*function)(A...)) {
    OnGameEvent listener;
    listener.m_function = reinterpret_cast<void (*)()>(function);
    listener.m_call = [](const OnGameEvent& self, const Sender& sender, const GameEvent& event) {
      deliver<Event>(reinterpret_cast<void (*)(A...)>(self.m_function), sender, event);
    };
    return listener;
  }

  // The same listener, but it is over as soon as the component is switched off.
  OnGameEvent whileRunning(const Component& component) const;

  bool isOver() const;  // there is nobody left to hear an event
  void operator()(const Sender& sender, const GameEvent& event) const;  // logs what the function throws
  bool operator==(const OnGameEvent& other) const;

 private:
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

  Handle m_target;                 // none for a free function
  int m_run = 0;                   // the run of the component that it belongs to; 0 for all
  Method m_method;                 // of the target
  void (*m_function)() = nullptr;  // the free function
  void (*m_call)(const OnGameEvent&, const Sender&, const GameEvent&) = nullptr;
};
