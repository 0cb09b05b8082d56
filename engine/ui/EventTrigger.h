// Names the operations that the events of a widget call: <EventTrigger pressed="OnPress" released="OnRelease"/>
//
// An event to which nobody listens goes to the widgets above. So a finger can drag a list by one of its buttons. A
// derived class that overrides a hook takes the place of the operations that the layout names for this event. It
// has to override `hears` as well.
#pragma once

#include "engine/scene/Signal.h"
#include "engine/ui/Pointer.h"

class EventTrigger : public Component {
 public:
  static const Class description;

  Signal<Pointer> clicked, entered, left, pressed, released, selected, updated, dragBegun, dragged, dragEnded;

  virtual bool hears(Hook event) const;  // whether anybody listens to this event

  void onClick(const Pointer& pointer) override { clicked.emit(pointer); }
  void onPointerEnter(const Pointer& pointer) override { entered.emit(pointer); }
  void onPointerExit(const Pointer& pointer) override { left.emit(pointer); }
  void onPointerDown(const Pointer& pointer) override { pressed.emit(pointer); }
  void onPointerUp(const Pointer& pointer) override { released.emit(pointer); }
  void onSelect(const Pointer& pointer) override { selected.emit(pointer); }
  void onUpdateSelected(const Pointer& pointer) override { updated.emit(pointer); }
  void onBeginDrag(const Pointer& pointer) override { dragBegun.emit(pointer); }
  void onDrag(const Pointer& pointer) override { dragged.emit(pointer); }
  void onEndDrag(const Pointer& pointer) override { dragEnded.emit(pointer); }
};
