// Turns fingers and the remote control into the pointer hooks of components.
//
// An event goes to what was touched, or to the nearest object above it that has a handler. Up and drag go to the
// widget that was pressed, and a drag cancels the click.
#pragma once

#include "engine/ui/Pointer.h"

class Pointers {
 public:
  // The widget that the remote control stands on: it is scrolled into sight, hears select and update selected, and the
  // confirm key clicks it. A touched widget is selected, too, but left to the panel's own keys.
  static void select(Object* widget);
  static Object* selected();

  // Clicks as a finger or the remote control would: nothing happens when it is off or not interactable.
  static bool click(Object& widget, const Pointer& pointer = {.finger = Pointer::kRemote});

  static void step();  // for the frame loop
  static void reset();
};
