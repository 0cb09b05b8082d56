// The widgets of a canvas from back to front, in the order of its tree. The list is made again when the tree has
// changed.
#pragma once

#include <vector>

#include "engine/math/Math.h"
#include "engine/scene/Object.h"

class Control;
class Graphic;
class Mask;
class Renderer;

class CanvasOrder {
 public:
  struct Clip {
    Mask* mask;
    int outer;  // index of the mask around this one, or -1
  };
  // What an object has in common with everything below it.
  struct Surroundings {
    int clip = -1;               // index of the mask around it, or -1
    Control* control = nullptr;  // the control that makes it smaller when pressed, or none
    int sortingOrder = 0;
    bool isLeftOut = false;
  };
  // A widget or a 3D body. The other pointer is none.
  struct Place {
    Graphic* graphic;
    Renderer* renderer;
    Surroundings around;
  };

  ~CanvasOrder() { releaseBodies(); }
  void refresh(Object& top);
  const std::vector<Place>& places() const { return m_places; }
  const std::vector<Clip>& clips() const { return m_clips; }

  // Widgets call these functions to take their places. A control or a sorting order changes all places of its
  // object. A mask does not change those that its object has taken before.
  void add(Graphic& graphic);
  void add(Mask& mask);
  void add(Control& control);
  void sortAs(int order);
  void leaveOut();  // the object of the widget, with all below it

 private:
  static void layOut(Object& object);
  void releaseBodies();  // cameras draw them again if they are no longer on the canvas
  void collect(Object& object);
  void add(Renderer& body);

  std::vector<Place> m_places;
  std::vector<Clip> m_clips;
  std::vector<Ref<Renderer>> m_bodies;
  Surroundings m_around;            // what holds for the object that is being visited
  std::size_t m_firstOfObject = 0;  // index of the first place of that object
  std::uint32_t m_treeVersion = 0;
};
