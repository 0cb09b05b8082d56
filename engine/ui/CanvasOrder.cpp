#include "engine/ui/CanvasOrder.h"

#include "engine/render/Renderer.h"
#include "engine/ui/Rectangle.h"
#include "engine/ui/Widget.h"

bool CanvasOrder::refresh(Object& top) {
  if (m_treeVersion == top.treeVersion()) return false;
  m_treeVersion = top.treeVersion();
  m_places.clear();
  m_clips.clear();
  for (const Ref<Renderer>& body : std::exchange(m_bodies, {}))
    if (body) body->isOnCanvas = false;  // it may have left for the world
  m_clip = -1;
  m_control = nullptr;
  collect(top);
  return true;
}

void CanvasOrder::collect(Object& object) {
  if (!object.isActive()) return;
  int clip = m_clip;
  Control* control = m_control;
  m_firstOfObject = m_places.size();
  object.eachComponent([&](Component& component) {
    if (auto rectangle = dynamic_cast<Rectangle*>(&component))
      rectangle->settle();
    else if (auto widget = dynamic_cast<Widget*>(&component); widget && widget->isRunning())
      widget->takePlace(*this);
    else if (auto renderer = dynamic_cast<Renderer*>(&component); renderer && renderer->isRunning())
      add(*renderer);
  });
  for (int i = 0; i < object.childCount(); ++i) collect(object.child(i));
  m_clip = clip;
  m_control = control;
}

void CanvasOrder::add(Renderer& body) {
  body.isOnCanvas = true;
  m_bodies.push_back(body);
  m_places.push_back({nullptr, &body, m_clip, m_control});
}

void CanvasOrder::add(Graphic& graphic) {
  m_places.push_back({&graphic, nullptr, m_clip, m_control});
}

void CanvasOrder::add(Mask& mask) {
  m_clips.push_back({&mask, m_clip});
  m_clip = static_cast<int>(m_clips.size()) - 1;
}

void CanvasOrder::add(Control& control) {
  m_control = &control;
  for (std::size_t i = m_firstOfObject; i < m_places.size(); ++i) m_places[i].control = &control;
}
