// The event bus. Through it the parts of the game tell each other what has changed, without knowing each other.
//
//   void CoinLabel::onEnabled() { GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &CoinLabel::refresh); }
//
//   GameEventDispatcher::dispatcherEvent(nullptr, DoorOpenedEvent(3));
//
// An event reaches its listeners before the call returns, in the order in which they were added. When one of them
// throws, the error is logged and the next one is called.
#pragma once

#include "core/events/OnGameEvent.h"

class GameEventDispatcher {
 public:
  // Adds a listener until the component is switched off. Call it in `onEnabled`.
  template <class Event, class T, class Function>
  static void listen(const T& component, Function function) {
    addListener(Event::Tag, OnGameEvent::member<Event>(component, function).whileRunning(component));
  }

  // Adds a listener until it is removed or its owner is gone. The same listener is added only once.
  template <class Event, class T, class Function>
  static void addListener(const T& owner, Function function) {
    addListener(Event::Tag, OnGameEvent::member<Event>(owner, function));
  }
  template <class Event, class T, class Function>
  static void removeListener(const T& owner, Function function) {
    removeListener(Event::Tag, OnGameEvent::member<Event>(owner, function));
  }

  // A function that belongs to no object.
  template <class Event, class... A>
  static void addListener(void (*function)(A...)) {
    addListener(Event::Tag, OnGameEvent::free<Event>(function));
  }
  template <class Event, class... A>
  static void removeListener(void (*function)(A...)) {
    removeListener(Event::Tag, OnGameEvent::free<Event>(function));
  }

  // A listener that is added during an event gets the next event, not this one. One that is removed during an event
  // still gets this one.
  static void addListener(std::string_view tag, const OnGameEvent& evt);
  static void removeListener(std::string_view tag, const OnGameEvent& evt);

  static void dispatcherEvent(const Sender& sender, const GameEvent& evt);
};
