// For developers: works the hero by three pads in the corners of the screen, without the HUD. No scene has it.
#include "engine/debug/Overlay.h"
#include "engine/device/Application.h"
#include "engine/input/Input.h"
#include "engine/render/Screen.h"
#include "engine/scene/Class.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/control/PlayerControl.h"

// Both onFrame() and onOverlay() take their areas from pads(), so the places that react stay where
// the buttons are drawn.
class GameGUI final : public Component {
 public:
  static const Class description;

  void onFrame() override;
  void onOverlay() override;

 private:
  struct Pads {
    Rect left, right, attack;  // from the upper left corner of the screen
  };
  static Pads pads();
};
const Class GameGUI::description = Class::of<GameGUI>("GameGUI");

GameGUI::Pads GameGUI::pads() {
  // On a screen of 1920 by 1080 the top is 870, and the attack pad reaches from x = 1640 to 1880.
  float top = Screen::pixels.y - 210;
  return {{80, top, 220, 170}, {400, top, 220, 170}, {Screen::pixels.x - 280, top, 240, 210}};
}

void GameGUI::onFrame() {
  if (Input::wasPressed(kBack)) Application::quit();
  auto [left, right, attack] = pads();
  bool isLeft = false, isRight = false;
  int attacks = 0;
  bool isNew = false;
  for (const Touch& touch : Input::touches()) {
    // Touches count y from the bottom and the pads from the top: on 1080 pixels, a touch at y =
    // 100 becomes 980.
    Vec2 place{touch.position.x, Screen::pixels.y - touch.position.y};
    if (left.contains(place))
      isLeft = true;
    else if (right.contains(place))
      isRight = true;
    else if (attack.contains(place))
      ++attacks, isNew = touch.phase == Touch::Phase::Began;
  }
  PlayerControl& hero = *PlayerControl::instance;
  // Fingers on both pads cancel each other out, and then the direction is not written here.
  if (isLeft != isRight) hero.holdKeyType = isRight ? HoldDirKey::Right : HoldDirKey::Left;
  // A finger that stays on the pad does not strike again, and neither does a second one beside it.
  if (attacks == 1 && isNew) hero.playerAction->CheckDoubleAttack();
}

void GameGUI::onOverlay() {
  auto [left, right, attack] = pads();
  Overlay::button(left, "左");
  Overlay::button(right, "右");
  Overlay::button({attack.x, attack.y, 240, 240}, "攻击");
}
