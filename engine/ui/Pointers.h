// Calls the pointer hooks of components for fingers and for the remote control.
//
// An event goes to the object that was touched, or to the nearest object above it that has a handler. The widget
// that was pressed also gets the release, wherever the finger is by then. A finger that has begun to drag clicks
// nothing.
#pragma once

#include "engine/ui/Pointer.h"

class Pointers {
 public:
  // Gives a widget the focus of the remote control. The widget is scrolled into sight, and the confirm key clicks
  // it. A finger selects the widget that it touches, too, but the confirm key does not click that one.
  static void select(Object* widget);
  static Object* selected();

  // Clicks a widget as a finger or the remote control does. Answers false if the widget cannot be used now, or not yet.
  static bool click(Object& widget, const Pointer& pointer = {.finger = Pointer::kRemote});

  // The fingers on the screen have done something else, and click nothing when they leave.
  static void clickNothing();

  static void step();  // the engine calls it in every frame
  static void reset();
};
