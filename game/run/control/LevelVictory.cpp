/*
 * Plays the end of a won level as a chain of routines. run() waits for a free hero, lets the boxes
 * fall and empty, collects the pickups, clears the road and starts the celebration. The waits in
 * between count only time in which the run goes on, so a pause stretches them. Once clearRoad has
 * changed the state of the game, the celebration goes by the clock alone.
 */
#include "game/run/control/LevelVictory.h"

#include "core/events/GameEventDispatcher.h"
#include "core/log/OstrunLog.h"
#include "engine/base/Clock.h"
#include "engine/render/Camera.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/control/PlayerEffect.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerAnimatorEvent.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/pickups/LostItemManager.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"
#include "game/skills/SkillManage.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/hud/run/GameRunUI.h"

namespace {

constexpr float kResultDepth = 20;  // the hero's camera then draws over the panel

// In a pause nothing may begin: what the pause holds would be held for ever.
bool isHeroFree() {
  return Master::IsGameRun() && PlayerControl::instance->IsFree();
}

}  // namespace

// The boxes fall to where the hero stands, so he has to stand somewhere.
Routine LevelVictory::run(Ref<LevelModelManager> level) {
  while (!isHeroFree()) co_await nextFrame();
  // From here on LevelModelManager passes blows and touches on to the boxes, so it is set before
  // they fall.
  level->isLevelFinish = true;
  CameraFollow::instance->UpdateScreenSide();
  if (GameRunUI::instance) GameRunUI::instance->leaveOnlyBlows();  // nothing else opens boxes
  boxes.fall();
  co_await boxes.untilEmpty(level);
  co_await playTime(level, level->waitTime);
  // Collects the pickups one after another at this interval; the wait that follows gives the last
  // of them time to arrive.
  LostItemManager::instance->RemoveAllPickup(level->autoPickupInterval);
  co_await playTime(level, level->autoPickupWaitTime);
  while (!isHeroFree()) co_await nextFrame();
  // The hero could move and act during the waits, which is why he had to be free a second time
  // before he is halted.
  clearRoad(*level);
  // Not awaited: run() ends here while the celebration continues by itself.
  celebrate(level);
}

// Waits as long as the run goes on for so many seconds.
Routine LevelVictory::playTime(Ref<LevelModelManager> /*level*/, float seconds) {
  while (seconds > 0) {
    co_await nextFrame();
    // A wait of 3 seconds interrupted by a pause of 5 ends after 8.
    if (Master::IsGameRun()) seconds -= Clock::delta();
  }
}

void LevelVictory::clearRoad(LevelModelManager& level) {
  PlayerControl& hero = *PlayerControl::instance;
  // The victory takes the lead before the hero is halted and turned, and keeps it through the
  // celebration.
  hero.lead.take(Leader::Victory, level);
  hero.halt();
  Master::GameState(GameState::LevelComplete);
  if (PlayerEffect::instance) PlayerEffect::instance->StopAllEffects();
  hero.StopAttackDefendEffect();
  hero.TurnRight();
  CameraFollow::instance->StopSmoothCameraShake();
  LostItemManager::instance->RemoveAllProps();
  // Clears at once whatever the gradual collection has left.
  LostItemManager::instance->RemoveAllPickupImmediate();
  boxes.remove();
  if (SkillManage::instance) SkillManage::instance->ClearSkill();
  if (GameRunUI::instance) GameRunUI::Hide();
}

Routine LevelVictory::celebrate(Ref<LevelModelManager> level) {
  Ref<PlayerModelController> hero = PlayerControl::instance->characterModelCtrl;
  // The animation starts together with the camera flight, and the result waits until both are
  // over, whichever takes longer.
  GameEventDispatcher::dispatcherEvent(*hero, PlayerAnimatorEvent(PlayerAnimatorEventType::Success));
  m_flight.begin(level->successSplineData, *level->successTarget);
  while (!m_flight.isOver()) {
    co_await nextFrame();
    m_flight.advance(Clock::delta());
  }
  co_await until([hero] { return hero->aniControl->CheckAnimatorLastStateFinished(); });
  // The game is paused only now, after flight and animation have ended.
  Master::GameState(GameState::Pause);
  CameraFollow::instance->cam.at(1)->depth = kResultDepth;
  // Without a HUD there is no result panel, so the success is only logged.
  if (GameRunUI::instance)
    WQUIInterface::instance->ShowTipUI(true);
  else
    OstrunLog::Error("任务完成: 成功!");
}
