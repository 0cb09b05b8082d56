/*
 * Gives the openings the hero's model and waits that look at his animator; PlayerControl::instance
 * must be set before either is used.
 */
#include "game/run/openings/HeroScenes.h"

#include "engine/base/Console.h"
#include "engine/scene/Object.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerModelController.h"

PlayerModelController& HeroScenes::model() {
  return *PlayerControl::instance->characterModelCtrl;
}

Wait HeroScenes::untilPlays(const std::string& state) {
  Ref<PlayerAnimatorControl> animator = model().aniControl;
  bool exists = animator->HasState(state);
  if (!exists) Console::error("the hero has no animation \"{}\"", state);
  // A state that does not exist would never be reached, so the wait is over at once. The lambda
  // holds copies because it outlives this call.
  return until([=] { return !exists || animator->IsName(state); });
}

Wait HeroScenes::untilLeaves(const std::string& state) {
  Ref<PlayerAnimatorControl> animator = model().aniControl;
  return until([=] { return !animator->IsName(state); });
}
