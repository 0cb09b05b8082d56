/*
 * Asks the keys and the pad in each frame where the hero shall go, and passes strikes on.
 */
#include "app/arena/panels/HeroControls.h"

#include "app/arena/figures/Hero.h"
#include "app/arena/panels/WalkPad.h"
#include "engine/input/Input.h"
#include "engine/scene/Class.h"

const Class HeroControls::description =
    Class::of<HeroControls>("HeroControls")
        .field("hero", &HeroControls::hero)
        .field("pad", &HeroControls::pad);

namespace {

constexpr int kLeftKeys[] = {kKeyLeft, kKeyA};
constexpr int kRightKeys[] = {kKeyRight, kKeyD};
constexpr int kStrikeKeys[] = {kConfirm, kSpace, kReturn, kJoystickButton};

float keyDirection() {
  // Gives 1 for right, -1 for left, and 0 for neither or both.
  return float(std::ranges::any_of(kRightKeys, Input::isHeld)) -
         float(std::ranges::any_of(kLeftKeys, Input::isHeld));
}

}  // namespace

void HeroControls::onFrame() {
  float keys = keyDirection();
  // Keys go before the pad, which decides only when they give 0.
  hero->walk(keys != 0 ? keys : pad->direction());
  if (std::ranges::any_of(kStrikeKeys, Input::wasPressed)) hero->strike();
}

void HeroControls::onDisabled() {
  // The hero keeps his last direction until told otherwise, so he would walk on without this.
  if (hero) hero->walk(0);
}
