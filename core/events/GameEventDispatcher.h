// The bus on which the parts of the game hear of each other's changes without knowing each other.
//
//   void CoinLabel::onEnabled() { GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &CoinLabel::refresh); }
//
//   GameEventDispatcher::dispatcherEvent(nullptr, DoorOpenedEvent(3));
//
// An event reaches its listeners in the order in which they registered, before the call returns. What one of
// them throws is logged, and the next one is called.
#pragma once

#include "core/events/OnGameEvent.h"

class GameEventDispatcher {
 public:
  // Until the component is switched off: for `onEnabled`.
  template <class Event, class T, class Function>
  static void listen(const T& component, Function function) {
    addListener(Event::Tag, OnGameEvent::member<Event>(component, function).whileRunning(component));
  }

  // Until it is removed or its owner is gone. Who is registered already is not added again.
  template <class Event, class T, class Function>
  static void addListener(const T& owner, Function function) {
    addListener(Event::Tag, OnGameEvent::member<Event>(owner, function));
  }
  template <class Event, class T, class Function>
  static void removeListener(const T& owner, Function function) {
    removeListener(Event::Tag, OnGameEvent::member<Event>(owner, function));
  }

  // For what belongs to no object in the scene.
  template <class Event, class... A>
  static void addListener(void (*function)(A...)) {
    addListener(Event::Tag, OnGameEvent::free<Event>(function));
  }
  template <class Event, class... A>
  static void removeListener(void (*function)(A...)) {
    removeListener(Event::Tag, OnGameEvent::free<Event>(function));
  }

  // While an event is on its way, who is added hears the next one first, and who is removed still hears this one.
  static void addListener(std::string_view tag, const OnGameEvent& evt);
  static void removeListener(std::string_view tag, const OnGameEvent& evt);

  static void dispatcherEvent(const Sender& sender, const GameEvent& evt);
};
