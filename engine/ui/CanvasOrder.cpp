/*
 * Turns the tree below a canvas into a flat list of places, sorted from back to front. A change of
 * the tree's version starts two passes: the first settles rectangles and lets widgets arrange
 * themselves, the second collects places. In the second, widgets call back through `takePlace` and
 * change the surroundings, which are copied into each place and handed down to the children.
 */
#include "engine/ui/CanvasOrder.h"

#include "engine/base/Guard.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Class.h"
#include "engine/ui/Rectangle.h"
#include "engine/ui/Widget.h"

void CanvasOrder::refresh(Object& top) {
  if (m_treeVersion == top.treeVersion()) return;
  constexpr int kMostRounds = 5;  // a component that hears of its new size may change the tree again
  for (int i = 0; i < kMostRounds && m_treeVersion != top.treeVersion(); ++i) {
    m_treeVersion = top.treeVersion();
    layOut(top);
  }
  // After the last round the tree may still have changed. Its version is accepted as it is, and
  // the next change starts the work again.
  m_treeVersion = top.treeVersion();
  m_places.clear();
  m_clips.clear();
  // Must come before collecting, which marks the bodies that are still there again; those that
  // have left stay free.
  releaseBodies();
  m_around = {};
  collect(top);
  auto isBehind = [](const Place& a, const Place& b) {
    return a.around.sortingOrder < b.around.sortingOrder;
  };
  // Sorting needs memory of its own, and most panels are in order.
  if (!std::ranges::is_sorted(m_places, isBehind)) std::ranges::stable_sort(m_places, isBehind);
}

void CanvasOrder::releaseBodies() {
  for (const Ref<Renderer>& body : m_bodies)
    if (body) body->isOnCanvas = false;
  m_bodies.clear();
}

void CanvasOrder::layOut(Object& object) {
  if (!object.isActive()) return;
  object.eachComponent([&](Component& component) {
    guarded("laying out", &component, [&] {
      // Rectangles are settled even if they are not running; widgets have to run.
      if (&component.type() == &Rectangle::description)
        static_cast<Rectangle&>(component).settle();
      else if (component.isRunning() && component.type().derivesFrom(Widget::description))
        static_cast<Widget&>(component).arrange();
    });
  });
  for (int i = 0; i < object.childCount(); ++i) layOut(object.child(i));
}

// No other code runs in here, so nothing in the list can be destroyed before the list is complete.
void CanvasOrder::collect(Object& object) {
  if (!object.isActive()) return;
  // Kept so that a mask, control or order of this object reaches its children but not its
  // siblings.
  Surroundings outside = m_around;
  // Visiting children overwrites this index, which does no harm, as the components of the object
  // have all been asked by then.
  m_firstOfObject = m_places.size();
  object.eachComponent([&](Component& component) {
    const Class& type = component.type();  // much faster than a dynamic_cast
    if (!component.isRunning()) return;
    if (type.derivesFrom(Widget::description))
      static_cast<Widget&>(component).takePlace(*this);
    else if (type.derivesFrom(Renderer::description))
      add(static_cast<Renderer&>(component));
  });
  for (int i = 0; i < object.childCount(); ++i) collect(object.child(i));
  m_around = outside;
}

void CanvasOrder::add(Graphic& graphic) {
  if (!m_around.isLeftOut) m_places.push_back({&graphic, nullptr, m_around});
}

void CanvasOrder::add(Renderer& body) {
  // Marked even when it is left out: then neither the cameras nor the canvas draw it.
  body.isOnCanvas = true;
  m_bodies.push_back(body);
  if (m_around.isLeftOut) return;
  m_places.push_back({nullptr, &body, m_around});
  // An order of its own counts for this body alone; 0 means that it takes the order around it.
  if (body.sortingOrder != 0) m_places.back().around.sortingOrder = body.sortingOrder;
}

void CanvasOrder::add(Mask& mask) {
  // Places copy the surroundings when they are added, so earlier ones keep the outer clip.
  m_clips.push_back({&mask, m_around.clip});
  m_around.clip = static_cast<int>(m_clips.size()) - 1;
}

void CanvasOrder::add(Control& control) {
  m_around.control = &control;
  // Graphics of the same object may have come before the control, and have to shrink with it.
  for (std::size_t i = m_firstOfObject; i < m_places.size(); ++i) m_places[i].around.control = &control;
}

void CanvasOrder::sortAs(int order) {
  m_around.sortingOrder = order;
  for (std::size_t i = m_firstOfObject; i < m_places.size(); ++i) m_places[i].around.sortingOrder = order;
}

void CanvasOrder::leaveOut() {
  m_around.isLeftOut = true;
  // Only places of this object can be there yet; the flag keeps out what follows below it.
  m_places.erase(m_places.begin() + std::ptrdiff_t(m_firstOfObject), m_places.end());
}
