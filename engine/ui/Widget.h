// Base of everything that a canvas lays out or draws.
#pragma once

#include "engine/scene/Object.h"
#include "engine/ui/Rectangle.h"

class CanvasOrder;

class Widget : public Component {
 public:
  static const Class description;

  Rectangle& rectangle();         // adds one if its object has none
  virtual void arrange() {}       // lays out its children; runs after each change of the tree
  virtual void childResized() {}  // runs when a child has got another size
  // Adds itself to the drawing order.
  virtual void takePlace(CanvasOrder& order) = 0;

 private:
  Ref<Rectangle> m_rectangle;
};
