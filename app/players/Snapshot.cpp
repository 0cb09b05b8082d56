/*
 * Writes the scene's name, the item data, and then a line for each visible widget and each body,
 * made of its path and hashes of how it looks. Hashes keep the text short, and they have no
 * tolerance: the smallest change of a matrix or a vertex makes two texts differ. The order of the
 * lines counts as well, since the texts are compared as a whole.
 */
#include "app/players/Snapshot.h"

#include "core/items/ItemManager.h"
#include "engine/render/Renderer.h"
#include "engine/render/Screen.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"
#include "ui/shell/remote/IptvPanel.h"

namespace {

template <class T>
std::size_t hashOf(std::span<const T> values) {
  // Hashes the raw bytes, so a type fits only if equal values have equal bytes, without padding in
  // between.
  return std::hash<std::string_view>()({reinterpret_cast<const char*>(values.data()), values.size_bytes()});
}
template <class T>
std::size_t hashOf(const T& value) {
  return hashOf(std::span(&value, 1));
}

bool isOnScreen(const Box& bounds) {
  Vec2 half = Screen::units() / 2.f;
  // The origin lies in the middle of the screen, hence the half sizes on both sides. Bounds that
  // merely touch an edge are outside.
  return bounds.min.x < half.x && bounds.min.y < half.y && bounds.max.x > -half.x && bounds.max.y > -half.y;
}

std::string lookOf(Graphic& widget, const Mat4& fromWorld) {
  // Measured from the canvas, so moving the whole canvas changes nothing here.
  Mat4 place = fromWorld * widget.object().matrix();
  const FlatMesh& mesh = widget.meshOn(place);
  if (!isOnScreen(mesh.bounds())) return {};
  // The letters of a text come in another order when some were written before.
  if (auto text = dynamic_cast<const Text*>(&widget))
    return fmt::format(
        "{} {:x} {:x}", text->text(), hashOf(place), hashOf(text->colour() * Rgba{1, 1, 1, text->alpha()}));
  std::size_t look = 0;
  // Multiplying by 31 makes the order of the parts count, not just their contents.
  for (const FlatMesh::Part& part : mesh.parts()) look = look * 31 + hashOf(std::span(part.vertices));
  return fmt::format("{:x}", look);
}

bool showsFocus(const Object& widget) {
  Ref<IptvPanel> panel = widget.getAbove<IptvPanel>();
  return panel && panel->fingerContainer && widget.isBelow(*panel->fingerContainer);
}

void addWidgets(std::string& text) {
  for (const Ref<Canvas>& canvas : Scene::getAll<Canvas>()) {
    Mat4 fromWorld = glm::inverse(canvas->object().matrix());
    for (const Ref<Graphic>& widget : canvas->object().getAllBelow<Graphic>(Inactive::LeaveOut)) {
      if (!widget->isRunning() || widget->mesh().parts().empty() || showsFocus(widget->object())) continue;
      std::string look = lookOf(*widget, fromWorld);
      if (!look.empty()) text += widget->object().path() + " " + look + "\n";
    }
  }
}

void addBodies(std::string& text) {
  for (const Ref<Renderer>& body : Scene::getAll<Renderer>())
    if (body->isRunning() && !body->isEmpty() && !showsFocus(body->object()))
      text += fmt::format("{} {:x}\n", body->object().path(), hashOf(body->object().matrix()));
}

}  // namespace

std::string Snapshot::take() {
  std::string text = Scene::name() + "\n" + ItemManager::instance->GetItemDataString() + "\n";
  addWidgets(text);
  addBodies(text);
  return text;
}
