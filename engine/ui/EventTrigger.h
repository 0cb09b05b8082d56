// Binds what happens to a widget in its layout: <EventTrigger pressed="OnPress" released="OnRelease"/>
//
// What derives from it and overrides a hook replaces what the layout has bound there; it then says itself what it
// hears. What nobody hears goes on to the objects above, so that a list can be dragged by its buttons.
#pragma once

#include "engine/scene/Signal.h"
#include "engine/ui/Pointer.h"

class EventTrigger : public Component {
 public:
  static const Class description;

  Signal<Pointer> clicked, entered, left, pressed, released, selected, updated, dragBegun, dragged, dragEnded;

  virtual bool hears(Hook event) const;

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
