/*
 * Shows an npc with its waiting clip whenever the component is enabled, and hides it again on
 * request.
 */
#include "game/run/control/GameOver.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/scene/Class.h"
#include "game/hero/control/PlayerControl.h"

const Class GameOver::description =
    Class::of<GameOver>("GameOver").FIELDS(GameOver, npc, idleName).operation("HideNpc", &GameOver::HideNpc);

void GameOver::onEnabled() {
  npc->object().setActive(true);
  npc->play(idleName);
}

void GameOver::HideNpc() {
  npc->object().setActive(false);
}

// Measured along the hero's forward direction: sideways distance does not count, and what lies
// behind him gives a negative number.
float GameOver::GetTriggerPointOffset(const Object& tr) const {
  const PlayerControl& hero = *PlayerControl::instance;
  return dot(hero.GetForwardDirect(), tr.position() - hero.object().position());
}
