/*
 * Finds the buttons that a finger can really press at the moment and presses one of them. A button
 * counts when it is interactable and a touch at one of two trial points, inside the screen, lands
 * on the button itself and not on something above it.
 */
#include "app/players/Buttons.h"

#include "engine/input/Input.h"
#include "engine/play/ScriptHand.h"
#include "engine/render/Screen.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"

namespace {

// Where a finger meets the button itself: a card may carry a button in its middle.
std::optional<Vec2> placeToTouch(Button& button) {
  Ref<Canvas> canvas = button.object().getAbove<Canvas>();
  if (!canvas) return {};
  Rect bounds = button.rectangle().bounds();
  // The middle comes first, then a point at 0.85 of the height: 100 and 170 units above the lower
  // edge of a button 200 high.
  for (float height : {0.5f, 0.85f}) {
    Vec3 point(bounds.x + bounds.width / 2, bounds.y + bounds.height * height, 0);
    Vec2 place = canvas->toScreen(button.object().toWorld(point));
    if (!Rect{0, 0, Screen::pixels.x, Screen::pixels.y}.contains(place)) continue;
    Ref<Object> touched = Canvas::touched(place);
    if (touched && touched->getAbove<Button>() == Ref(button)) return place;
  }
  return {};
}

}  // namespace

std::vector<ButtonInReach> buttonsInReach() {
  std::vector<ButtonInReach> found;
  for (const Ref<Button>& button : Scene::getAll<Button>())
    if (auto place = button->isInteractable() ? placeToTouch(*button) : std::nullopt)
      found.push_back({button, *place});
  return found;
}

void tap(const ButtonInReach& button) {
  // Beginning and end go into separate frames, so that the game can see the finger down before it
  // is up.
  for (Touch::Phase phase : {Touch::Phase::Began, Touch::Phase::Ended}) {
    Input::feedTouch(0, phase, button.place);
    ScriptHand::passFrame();
  }
}
