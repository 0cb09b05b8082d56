// The words of play scripts for panels and widgets. Paths begin with the name of the panel, with or without "(Clone)".
#include "engine/play/PlayWords.h"
#include "engine/play/ScriptHand.h"
#include "engine/render/Screen.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Pointers.h"
#include "engine/ui/Text.h"
#include "engine/ui/Unseen.h"

namespace {

Ref<Object> findWidget(const std::string& path) {
  if (Ref<Object> found = Scene::find(path)) return found;
  std::size_t panelEnd = std::min(path.find('/'), path.size());
  return Scene::find(path.substr(0, panelEnd) + "(Clone)" + path.substr(panelEnd));
}

Vec2 onScreen(Object& widget, Vec2 place) {
  Ref<Canvas> canvas = widget.getAbove<Canvas>();
  if (!canvas) throw std::runtime_error(widget.path() + " lies on no canvas");
  return canvas->toScreen(widget.toWorld(Vec3(place, 0)));
}

// A panel that was moved off the screen or scaled to nothing is not seen. An invisible widget counts as seen if it
// takes touches.
bool isSeen(Graphic& graphic) {
  if (graphic.colour().a * graphic.alpha() <= 0 && !graphic.isTouchable) return false;
  Rect bounds = graphic.rectangle().bounds();
  Vec2 a = onScreen(graphic.object(), {bounds.x, bounds.y});
  Vec2 b = onScreen(graphic.object(), {bounds.right(), bounds.top()});
  Vec2 low = glm::max(glm::min(a, b), Vec2(0)), high = glm::min(glm::max(a, b), Screen::pixels);
  return low.x < high.x && low.y < high.y;
}

bool isShown(const Object& panel) {
  if (Unseen::hides(panel)) return false;
  auto graphics = panel.getAllBelow<Graphic>(Inactive::LeaveOut);
  return std::any_of(graphics.begin(), graphics.end(), [](auto& graphic) { return isSeen(*graphic); });
}

// True if nothing that can be seen lies in front of it.
bool isOnTop(const Object& panel) {
  Ref<Graphic> front = Canvas::frontmost(isSeen);
  return front && front->object().isBelow(panel);
}

// The player has seen what he taps.
void tap(const std::string& path) {
  Ref<Object> widget = findWidget(path);
  if (!widget || !isShown(*widget)) throw std::runtime_error("it is not shown");
  if (auto control = widget->getAbove<Control>(); control && !control->isInteractable())
    throw std::runtime_error("it cannot be used now");
  if (auto button = widget->getAbove<Button>(); button && !button->isMeant()) ScriptHand::pass(0.5f);
  Vec2 place = onScreen(*widget, widget->getOrAdd<Rectangle>().bounds().centre());
  Ref<Object> touched = Canvas::touched(place);
  if (!touched) throw std::runtime_error("no finger reaches it");
  if (!touched->isBelow(*widget)) throw std::runtime_error("it is covered by " + touched->path());
  ScriptHand::touch(place * Screen::unitsPerPixel());
}

bool shows(const std::string& path, const std::string& text) {
  Ref<Object> widget = findWidget(path);
  Ref<Text> label = widget ? widget->getBelow<Text>(Inactive::LeaveOut) : nullptr;
  return label && label->text() == text;
}

Object& existing(const std::string& path) {
  if (Ref<Object> widget = findWidget(path)) return *widget;
  throw std::runtime_error("there is no \"" + path + "\"");
}

// Panels fill their lists in the same way, with copies of the row in the layout.
void copy(const std::string& path, int copies) {
  Object& row = existing(path);
  for (int i = 0; i < copies; ++i) row.copy(row.parent());
}

const PlayCommand widgetCommands[] = {
    {"tap", [](PlayLine& line) { tap(line.word()); }},
    {"focus", [](PlayLine& line) { Pointers::select(&existing(line.word())); }},
    {"copy",
     [](PlayLine& line) {
       std::string path = line.word();
       copy(path, line.integer());
     }},
    {"remove", [](PlayLine& line) { existing(line.word()).destroy(); }},
};

const PlayCondition widgetConditions[] = {
    {"object",
     [](PlayLine& line) { return [path = line.word()] { return static_cast<bool>(findWidget(path)); }; }},
    {"panel",
     [](PlayLine& line) {
       return [name = line.word()] {
         Ref<Object> panel = findWidget(name);
         return panel && isShown(*panel);
       };
     }},
    {"top",
     [](PlayLine& line) {
       return [name = line.word()] {
         Ref<Object> panel = findWidget(name);
         return panel && isOnTop(*panel);
       };
     }},
    {"text",
     [](PlayLine& line) {
       std::string path = line.word(), text = line.word();
       return [=] { return shows(path, text); };
     }},
};

}  // namespace
