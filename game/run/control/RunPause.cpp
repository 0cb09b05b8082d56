/*
 * Pauses a run and lets it go on. `begin` sets the state to Pause, then stops the music and holds
 * the fight still; `end` sets it back to Running, and that change lifts the standstill inside
 * `Master::GameState`.
 */
#include "game/run/control/RunPause.h"

#include "engine/scene/Roots.h"
#include "engine/scene/Standstill.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/GameControl.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"
#include "game/tutorial/TutorialManager.h"
#include "ui/audio/MusicManager.h"
#include "ui/hud/run/FightHud.h"

void RunPause::standStill() {
  PlayerControl& hero = *PlayerControl::instance;
  hero.holdKeyType = HoldDirKey::None;
  if (hero.EnableInput() && hero.playerAction->isMoveState()) hero.halt();  // nobody hears steps in a pause
  Refs<Object> fight = Roots::scene().children();
  // The HUD is added to the scene's objects when there is one, so that it stands still with the
  // fight.
  if (FightHud::current) fight.push_back(FightHud::current->object());
  Standstill::begin(fight);
}

bool RunPause::begin() {
  // Between two blows of that lesson the enemies wait already, and wait again when the player comes back.
  bool isBetweenBlows =
      Master::GameState() == GameState::Pause && TutorialManager::instance->IsTeaching(TypeTeaching::Attacks);
  // In that lesson the state is Pause already, so the plain test for a running game would refuse
  // the player's pause.
  if (!isBetweenBlows && (!Master::IsGameRun() || LevelModelManager::instance->isTrainCG)) return false;
  Master::GameState(GameState::Pause);
  MusicManager::PauseBGM();
  standStill();
  GameControl::instance->Pause();
  return true;
}

void RunPause::end() {
  // Only a pause can end here: a hero who has died or a completed level is not set running again.
  if (Master::GameState() != GameState::Pause) return;
  Master::GameState(GameState::Running);
  MusicManager::PlayGameBGM();
  GameControl::instance->Resume();
}
