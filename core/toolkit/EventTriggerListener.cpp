/*
 * Hands the events of a widget to the callbacks stored in its listener. The hook methods of
 * `PointerEvents` all lead to `heard`, which looks up the callback through one switch. `hears`
 * asks the same switch whether a callback is set, so the question and the delivery share one
 * table.
 */
#include "core/toolkit/EventTriggerListener.h"

#include "engine/base/Console.h"
#include "engine/scene/Class.h"

const Class PointerEvents::description = Class::of<PointerEvents, EventTrigger>("PointerEvents");
const Class EventTriggerListener::description =
    Class::of<EventTriggerListener, PointerEvents>("EventTriggerListener");

Ref<EventTriggerListener> EventTriggerListener::Get(const Ref<Object>& go) {
  if (go) return go->getOrAdd<EventTriggerListener>();
  Console::error("EventTriggerListener_go_is_NULL");
  return {};
}

void EventTriggerListener::onEnabled() {
  // Compares the exact class: a derived trigger, such as this listener, stays enabled.
  for (const Ref<EventTrigger>& trigger : object().getAll<EventTrigger>())
    if (&trigger->type() == &EventTrigger::description) trigger->setEnabled(false);
}

// Calls `use` with the callback of an event and the values for it.
template <class Use>
bool EventTriggerListener::withCallback(Hook event, const Pointer& pointer, Use&& use) const {
  // A hook without a case here counts as not heard, even when a callback for it exists.
  switch (event) {
    case Hook::Click:
      return use(onClick, object());
    case Hook::PointerEnter:
      return use(onEnter, object());
    case Hook::PointerExit:
      return use(onExit, pointer);
    case Hook::Select:
      return use(onSelect, object());
    case Hook::UpdateSelected:
      return use(onUpdateSelect, object());
    case Hook::BeginDrag:
      return use(onBeginDrag, pointer);
    case Hook::Drag:
      return use(onDrag, object(), pointer);
    case Hook::EndDrag:
      return use(onEndDrag, pointer);
    case Hook::PointerUp:
      return use(onUp, pointer);
    case Hook::PointerDown:
      return use(onDown, pointer);
    default:
      return false;
  }
}

bool EventTriggerListener::hears(Hook event) const {
  // The empty pointer is just a filler, since the lambda looks at the callback and ignores the
  // values.
  return withCallback(event, {}, [](const auto& callback, const auto&...) { return bool(callback); });
}

// The comma expression supplies the bool that `withCallback` has to return. Nobody reads it here.
void EventTriggerListener::heard(Hook event, const Pointer& pointer) {
  withCallback(
      event, pointer, [](const auto& callback, auto&... values) { return callback(values...), true; });
}
