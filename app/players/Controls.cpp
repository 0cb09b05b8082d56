#include "app/players/Controls.h"

#include "engine/input/Input.h"
#include "engine/ui/Canvas.h"
#include "ui/hud/run/GameRunUI.h"

namespace {

enum Finger { Steps, Blows };
constexpr const char *kStrip = "m_objectMoveRole", *kButton = "m_objectUI/m_skillImage";
constexpr float kArrow = 90;  // units from the middle of the strip

}  // namespace

// To turn, the player lets go for a moment.
void Controls::walk(float direction) {
  int wanted = (direction > 0) - (direction < 0);
  if (wanted == m_side) return;
  bool isDown = m_side == 0;
  int side = isDown ? wanted : m_side;
  m_side = isDown ? wanted : 0;
  if (hasFingers)
    touch(Steps, kStrip, kArrow * float(side), isDown);
  else
    Input::feedKey(side < 0 ? kKeyLeft : kKeyRight, isDown);
}

void Controls::strike(bool isPressed) {
  if (std::exchange(m_isStriking, isPressed) == isPressed) return;
  if (hasFingers)
    touch(Blows, kButton, 0, isPressed);
  else
    Input::feedKey(kConfirm, isPressed);
}

void Controls::touch(int finger, const char* widget, float aside, bool isDown) {
  if (!GameRunUI::instance) return;
  Object& touched = *GameRunUI::instance->object().find(widget);
  Vec2 place = touched.getAbove<Canvas>()->toScreen(touched.toWorld({aside, 0, 0}));
  Input::feedTouch(finger, isDown ? Touch::Phase::Began : Touch::Phase::Ended, place);
}
