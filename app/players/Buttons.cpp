#include "app/players/Buttons.h"

#include "engine/render/Screen.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"

std::vector<ButtonInReach> buttonsInReach() {
  std::vector<ButtonInReach> found;
  for (const Ref<Button>& button : Scene::getAll<Button>()) {
    Ref<Canvas> canvas = button->object().getAbove<Canvas>();
    if (!canvas || !button->isInteractable()) continue;
    Vec3 middle(button->rectangle().bounds().centre(), 0);
    Vec2 place = canvas->toScreen(button->object().toWorld(middle));
    if (!Rect{0, 0, Screen::pixels.x, Screen::pixels.y}.contains(place)) continue;
    Ref<Object> touched = Canvas::touched(place);
    if (touched && touched->isBelow(button->object())) found.push_back({button, place});
  }
  return found;
}
