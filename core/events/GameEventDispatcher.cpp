#include "core/events/GameEventDispatcher.h"

#include "engine/base/Global.h"

namespace {

using Listeners = std::vector<OnGameEvent>;

struct Removal {
  std::string tag;
  OnGameEvent listener;
  bool operator==(const Removal&) const = default;
};

Global<std::map<std::string, Listeners, std::less<>>> events;
Global<std::vector<Removal>> cacheRemove;  // requested during an event
Global<int> isDispatching;                 // the number of events that are being sent, one inside the other
Global<bool> hasFinished;                  // at least one listener is over

void remove(std::string_view tag, const OnGameEvent& listener) {
  if (auto found = events->find(tag); found != events->end()) std::erase(found->second, listener);
}

// The lists only lose listeners when no event is being sent. So nobody is left out.
class Dispatch {
 public:
  Dispatch() { ++*isDispatching; }
  ~Dispatch() {
    if (--*isDispatching) return;
    for (const Removal& removal : std::exchange(*cacheRemove, {})) remove(removal.tag, removal.listener);
    if (std::exchange(*hasFinished, false))
      for (auto& [tag, listeners] : *events) std::erase_if(listeners, std::mem_fn(&OnGameEvent::isOver));
  }
};

}  // namespace

void GameEventDispatcher::addListener(std::string_view tag, const OnGameEvent& evt) {
  std::erase(*cacheRemove, Removal{std::string(tag), evt});
  Listeners& listeners = events->try_emplace(std::string(tag)).first->second;
  // If this event never comes, there is no other moment to drop listeners that are gone.
  if (!*isDispatching && listeners.size() == listeners.capacity())
    std::erase_if(listeners, std::mem_fn(&OnGameEvent::isOver));
  auto present = std::find(listeners.begin(), listeners.end(), evt);
  if (present != listeners.end()) {
    if (!present->isOver()) return;
    *present = {};  // it listened before its component was switched off; now it is the last in line
    *hasFinished = true;
  }
  listeners.push_back(evt);
}

void GameEventDispatcher::removeListener(std::string_view tag, const OnGameEvent& evt) {
  if (*isDispatching)
    cacheRemove->push_back({std::string(tag), evt});
  else
    remove(tag, evt);
}

void GameEventDispatcher::dispatcherEvent(const Sender& sender, const GameEvent& evt) {
  auto found = events->find(evt._TAG);
  if (found == events->end()) return;
  Dispatch dispatch;
  const Listeners& listeners = found->second;
  for (std::size_t i = 0, count = listeners.size(); i < count; ++i) {
    OnGameEvent listener = listeners[i];  // a copy, since the call may add listeners to the list
    if (listener.isOver())
      *hasFinished = true;
    else
      listener(sender, evt);
  }
}
