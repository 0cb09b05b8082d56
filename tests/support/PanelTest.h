// The base of tests for the game's own panels. It shows them on the real UI root, touches widgets by their paths and presses
// the keys of the remote control.
#pragma once

#include "engine/input/Input.h"
#include "engine/scene/Template.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"
#include "tests/support/EngineTest.h"
#include "tests/support/GameContent.h"
#include "ui/shell/panels/UIManager.h"

class PanelTest : public EngineTest {
 protected:
  PanelTest() {
    Resources::load<Template>("UI/UIRoot")->copy();
    step();
  }

  GameContent content;

  // A widget of a panel: "UIUniversalView/Plate/Close"; none when it cannot be seen.
  static Ref<Object> widget(const std::string& path) {
    std::size_t slash = path.find('/');
    Ref<Object> panel = UIManager::instance->GetPanel(path.substr(0, slash));
    Ref<Object> found = panel && slash != path.npos ? panel->find(path.substr(slash + 1)) : panel;
    return found && found->isActive() ? found : nullptr;
  }
  static std::string text(const std::string& path) {
    Ref<Object> label = widget(path);
    return label ? label->get<Text>()->text() : "";
  }

  // Where it lies on the screen.
  static Vec2 placeOf(const std::string& path) {
    Object& touched = *widget(path);
    return touched.getAbove<Canvas>()->toScreen(touched.position());
  }
  // He has seen what he taps. Whoever only taps on does so at a place.
  static void tap(const std::string& path) {
    Ref<Button> button = widget(path)->get<Button>();
    if (button && !button->isMeant()) stepFor(0.5f);
    tap(placeOf(path));
  }
  static void tap(Vec2 place) {
    Input::feedTouch(0, Touch::Phase::Began, place);
    step();
    Input::feedTouch(0, Touch::Phase::Ended, place);
    step();
  }
  // A finger goes from one place on the screen to another.
  static void draw(Vec2 from, Vec2 to) {
    Input::feedTouch(0, Touch::Phase::Began, from);
    step();
    for (float share : {0.3f, 0.6f, 0.9f, 1.f}) {
      Input::feedTouch(0, Touch::Phase::Moved, from + (to - from) * share);
      step();
    }
    Input::feedTouch(0, Touch::Phase::Ended, to);
    step();
  }
  static void press(int key) {
    Input::feedKey(key, true);
    step();
    Input::feedKey(key, false);
    step();
  }
};
