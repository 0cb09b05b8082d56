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
  struct Place {
    Graphic* graphic;    // or none,
    Renderer* renderer;  // when a body of the 3D world stands there
    int clip;            // or -1
    Control* control;    // what it moves along with when pressed, or none
  };

  // True when it was made anew.
  bool refresh(Object& top);
  const std::vector<Place>& places() const { return m_places; }
  const std::vector<Clip>& clips() const { return m_clips; }

  // For widgets, which say what they are. A mask holds for what comes behind it on its object and for all below;
  // a control holds for its whole object, too.
  void add(Graphic& graphic);
  void add(Mask& mask);
  void add(Control& control);

 private:
  void collect(Object& object);

  void add(Renderer& body);

  std::vector<Place> m_places;
  std::vector<Ref<Renderer>> m_bodies;
  std::vector<Clip> m_clips;
  int m_clip = -1;
  Control* m_control = nullptr;
  std::size_t m_firstOfObject = 0;
  std::uint32_t m_treeVersion = 0;
};
