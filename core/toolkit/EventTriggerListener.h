// Calls functions when a finger or the remote control does something to a widget. What the layout binds to the widget
// is not called any more. What has no function here goes on to the widgets above it.
//
//   EventTriggerListener::Get(pad)->onDrag = {*this, [this](Ref<Object>, const Pointer& p) { steer(p); }};
#pragma once

#include "engine/base/Callback.h"
#include "engine/ui/EventTrigger.h"

// The callbacks have the names of the hooks, so these are caught one class further down.
class PointerEvents : public EventTrigger {
 public:
  static const Class description;

  void onClick(const Pointer& pointer) override { heard(Hook::Click, pointer); }
  void onPointerEnter(const Pointer& pointer) override { heard(Hook::PointerEnter, pointer); }
  void onPointerExit(const Pointer& pointer) override { heard(Hook::PointerExit, pointer); }
  void onSelect(const Pointer& pointer) override { heard(Hook::Select, pointer); }
  void onUpdateSelected(const Pointer& pointer) override { heard(Hook::UpdateSelected, pointer); }
  void onBeginDrag(const Pointer& pointer) override { heard(Hook::BeginDrag, pointer); }
  void onDrag(const Pointer& pointer) override { heard(Hook::Drag, pointer); }
  void onEndDrag(const Pointer& pointer) override { heard(Hook::EndDrag, pointer); }
  void onPointerUp(const Pointer& pointer) override { heard(Hook::PointerUp, pointer); }
  void onPointerDown(const Pointer& pointer) override { heard(Hook::PointerDown, pointer); }

 private:
  virtual void heard(Hook event, const Pointer& pointer) = 0;
};

class EventTriggerListener : public PointerEvents {
 public:
  static const Class description;

  static Ref<EventTriggerListener> Get(const Ref<Object>& go);  // added when missing

  using VoidDelegate = Callback<Ref<Object>>;  // the widget
  using EventDataDelegate = Callback<const Pointer&>;
  using VectorDelegate = Callback<Ref<Object>, const Pointer&>;

  VoidDelegate onClick, onEnter;
  EventDataDelegate onExit;
  VoidDelegate onSelect, onUpdateSelect;
  EventDataDelegate onBeginDrag;
  VectorDelegate onDrag;
  EventDataDelegate onEndDrag, onUp, onDown;

  bool hears(Hook event) const override;
  void onEnabled() override;

 private:
  void heard(Hook event, const Pointer& pointer) override;
  template <class Use>
  bool withCallback(Hook event, const Pointer& pointer, Use&& use) const;
};
