// Is clicked. `clicked` is what layouts bind: <button clicked="OnClose"/>.
#pragma once

#include "engine/scene/Signal.h"
#include "engine/ui/Control.h"

class Button final : public Control {
 public:
  static const Class description;

  Signal<> clicked;
  void click();  // from code: nothing happens while it is not interactable

  void onClick(const Pointer&) override { clicked.emit(); }
};
