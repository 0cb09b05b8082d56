/*
 * Holds the hero through `lead` while a question is open and gives him back once it is settled.
 * `make` takes him, asks, and halts him if the answer is still to come. The answer runs through
 * `finish`, which leaves him held only if a close-up has opened.
 */
#include "game/offers/RunOffer.h"

#include "engine/render/Camera.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/offers/PushCamera.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"
#include "game/run/roads/GroundManager.h"
#include "ui/hud/run/GameRunUI.h"

namespace {

// An offer of wings hides the whole HUD, all others only take the pause button away.
void letGo(PlayerControl& hero) {
  hero.lead.giveBack(Leader::Offer, hero);
  const auto& hud = GameRunUI::instance;
  if (hud) hud->m_objectUI->isActive() ? hud->SetStatePause(true) : hud->initExceptTarget();
}

// Without a close-up he is free before the caller hears the answer. With one he stays held during
// the call, and is freed after it if the caller has not opened the camera.
void finish(PlayerControl& hero, bool isTaken, const Callback<bool>& answered) {
  bool isShown = isTaken && hero.pushCamera;
  isShown ? hero.halt() : letGo(hero);
  answered(isTaken);
  if (isShown && !hero.pushCamera->isOpen()) letGo(hero);
}

}  // namespace

bool RunOffer::isPossible() {
  const PlayerControl& hero = *PlayerControl::instance;
  const auto& level = LevelModelManager::instance;
  if (level && level->isLevelFinish) return false;
  return Master::IsGameRun() && !hero.isPush() && !hero.isAutoMove() && !hero.playerAction->LockButtonState();
}

void RunOffer::make(const Question& ask, const Callback<bool>& answered) {
  Ref<PlayerControl> hero = PlayerControl::instance;
  hero->lead.take(Leader::Offer, *hero);
  Callback<bool> finished(*hero, [hero, answered](bool isTaken) { finish(*hero, isTaken, answered); });
  Vec3 place = CameraFollow::instance->GetMainCamera()->toScreen(hero->trans->position());
  // The answer may come before `ask` returns. `finish` has then run already, and halting him now
  // would stop a hero who was just let go.
  if (!ask(finished, place) || !hero->isPush()) return;
  hero->halt();
  if (GroundManager::instance) GroundManager::instance->EndGoAnimation();
  if (GameRunUI::instance) GameRunUI::instance->SetStatePause(false);
}

void RunOffer::make(Dialogue dialogue, int speakID, const Callback<bool>& answered) {
  // Without a HUD the offer counts as refused, and the hero is not taken at all.
  if (!GameRunUI::instance) return answered(false);
  make([=](const Callback<bool>& finished, Vec3 hero) { return dialogue(speakID, finished, hero, {}); },
       answered);
}
