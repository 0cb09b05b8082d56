#include "engine/ui/Canvas.h"

#include "engine/render/Screen.h"
#include "engine/scene/Class.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Mask.h"

const Class Canvas::description = Class::of<Canvas>("Canvas");

namespace {

bool contains(Rectangle& rectangle, Vec3 point) {
  Vec3 scale = rectangle.object().scale();
  if (scale.x == 0 || scale.y == 0) return false;
  return rectangle.bounds().contains(Vec2(rectangle.object().toLocal(point)));
}

}  // namespace

std::vector<Canvas*>& Canvas::all() {
  static std::vector<Canvas*> running;
  return running;
}

void Canvas::onCreated() {
  fitScreen();
}
void Canvas::onEnabled() {
  all().push_back(this);
}
void Canvas::onDisabled() {
  std::erase(all(), this);
}

float Canvas::unitsPerPixel() {
  Vec2 scale = kReference / Screen::pixels;
  return std::max(scale.x, scale.y);  // so that the whole reference fits
}

Vec2 Canvas::units() {
  return Screen::pixels * unitsPerPixel();
}

Vec3 Canvas::toWorld(Vec2 pixel) const {
  return object().toWorld(Vec3((pixel - Screen::pixels * 0.5f) * unitsPerPixel(), 0));
}

Vec2 Canvas::toScreen(Vec3 world) const {
  return Vec2(object().toLocal(world)) / unitsPerPixel() + Screen::pixels * 0.5f;
}

void Canvas::fitScreen() {
  auto& rectangle = object().getOrAdd<Rectangle>();
  if (rectangle.size() != units()) rectangle.setSize(units());
}

void Canvas::refresh() {
  fitScreen();
  m_order.refresh(object());
}

void Canvas::refreshAll() {
  for (std::size_t i = 0; i < all().size(); ++i) all()[i]->refresh();
}

bool Canvas::covers(const CanvasOrder::Place& place, Vec3 point) const {
  if (!place.graphic->isTouchable || !contains(place.graphic->rectangle(), point)) return false;
  for (int clip = place.clip; clip >= 0; clip = m_order.clips()[clip].outer)
    if (!contains(m_order.clips()[clip].mask->rectangle(), point)) return false;
  return true;
}

Ref<Object> Canvas::touched(Vec2 pixel) {
  for (std::size_t i = all().size(); i-- > 0;) {
    Canvas& canvas = *all()[i];
    canvas.refresh();
    Vec3 point = canvas.toWorld(pixel);
    const auto& places = canvas.m_order.places();
    auto front = std::find_if(places.rbegin(), places.rend(),
                              [&](const CanvasOrder::Place& place) { return canvas.covers(place, point); });
    if (front != places.rend()) return front->graphic->object();
  }
  return {};
}

Vec2 Canvas::pointIn(Object& object, Vec2 pixel) {
  Ref<Canvas> canvas = object.getAbove<Canvas>();
  return canvas ? Vec2(object.toLocal(canvas->toWorld(pixel))) : Vec2(0);
}
