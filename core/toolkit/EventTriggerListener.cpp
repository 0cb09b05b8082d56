#include "core/toolkit/EventTriggerListener.h"

#include "engine/base/Console.h"
#include "engine/ui/Pointer.h"

const Class PointerEvents::description = Class::of<PointerEvents>("PointerEvents");
const Class EventTriggerListener::description =
    Class::of<EventTriggerListener, PointerEvents>("EventTriggerListener");

Ref<EventTriggerListener> EventTriggerListener::Get(const Ref<Object>& go) {
  if (go) return go->getOrAdd<EventTriggerListener>();
  Console::error("EventTriggerListener_go_is_NULL");
  return {};
}

void EventTriggerListener::heard(Hook event, const Pointer& pointer) {
  switch (event) {
    case Hook::Click:
      return onClick(object());
    case Hook::PointerEnter:
      return onEnter(object());
    case Hook::PointerExit:
      return onExit(pointer);
    case Hook::Select:
      return onSelect(object());
    case Hook::UpdateSelected:
      return onUpdateSelect(object());
    case Hook::BeginDrag:
      return onBeginDrag(pointer);
    case Hook::Drag:
      return onDrag(object(), pointer);
    case Hook::EndDrag:
      return onEndDrag(pointer);
    case Hook::PointerUp:
      return onUp(pointer);
    case Hook::PointerDown:
      return onDown(pointer);
    default:
      return;
  }
}
