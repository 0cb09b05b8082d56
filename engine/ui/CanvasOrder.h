// The drawn widgets of a canvas from back to front, in the order of its tree. Made anew when the tree has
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
    int outer;  // the clip around it, or -1
  };
  // What an object hands on to all below it.
  struct Surroundings {
    int clip = -1;               // or none
    Control* control = nullptr;  // what it moves along with when pressed, or none
    int sortingOrder = 0;
  };
  struct Place {
    Graphic* graphic;    // or none,
    Renderer* renderer;  // when a body of the 3D world stands there
    Surroundings around;
  };

  ~CanvasOrder() { releaseBodies(); }
  void refresh(Object& top);
  const std::vector<Place>& places() const { return m_places; }
  const std::vector<Clip>& clips() const { return m_clips; }

  // For widgets, which say what they are. A mask leaves out what its object has shown before; the others hold for
  // their whole object.
  void add(Graphic& graphic);
  void add(Mask& mask);
  void add(Control& control);
  void sortAs(int order);

 private:
  static void layOut(Object& object);
  void releaseBodies();  // which may have left for the world
  void collect(Object& object);
  void add(Renderer& body);

  std::vector<Place> m_places;
  std::vector<Clip> m_clips;
  std::vector<Ref<Renderer>> m_bodies;
  Surroundings m_around;            // while it is made
  std::size_t m_firstOfObject = 0;  // place of the object that is being asked
  std::uint32_t m_treeVersion = 0;
};
