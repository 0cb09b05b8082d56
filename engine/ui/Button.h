// A button. Its layout names the operation that a click calls: <button clicked="OnClose"/>
#pragma once

#include "engine/scene/Signal.h"
#include "engine/ui/Control.h"

class Button : public Control {
 public:
  static const Class description;

  Signal<> clicked;
  void click();  // does nothing while the button is not interactable

  void onClick(const Pointer&) override { clicked.emit(); }
};
