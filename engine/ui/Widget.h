// What takes part when a canvas lines up its tree for drawing and for touches.
#pragma once

#include "engine/scene/Object.h"
#include "engine/ui/Rectangle.h"

class CanvasOrder;

class Widget : public Component {
 public:
  static const Class description;

  Rectangle& rectangle();    // of its object, which gets one when it has none
  virtual void arrange() {}  // what it lays out itself, before all take their places
  virtual void childResized() {}
  virtual void takePlace(CanvasOrder& order) = 0;

 private:
  Ref<Rectangle> m_rectangle;
};
