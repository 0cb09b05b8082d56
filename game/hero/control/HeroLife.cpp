/*
 * Leads the hero from a hit to his death and back to the run. A hit that takes his last health
 * starts fall, which waits for a fitting moment, takes the lead and sends the camera on its
 * flight. From then on update drives everything: it advances the flight, offers the player to go
 * on, and after revive runs the same flight backwards. Only when the camera is back and the body
 * has finished its clip does comeBack give up the lead.
 */
#include "game/hero/control/HeroLife.h"

#include "core/events/GameEventDispatcher.h"
#include "core/log/OstrunLog.h"
#include "engine/base/Clock.h"
#include "engine/render/Camera.h"
#include "engine/scene/Project.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/action/Damage.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/Healthy.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/control/PlayerEffect.h"
#include "game/hero/control/ShipsControl.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerAnimatorEvent.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"
#include "game/skills/SkillManage.h"
#include "ui/audio/MusicManager.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/hud/offers/PushUI.h"
#include "ui/hud/run/FightHud.h"
#include "ui/shell/panels/ScreenHelper.h"

using Human = MusicManager::Human;

namespace {

constexpr float kFailureDepth = 20;  // the second camera then draws the hero over everything else

void say(Human voice) {
  if (MusicManager::instance) MusicManager::PlayHuman(voice, 0, false);
}

}  // namespace

// --- hits

bool HeroLife::hurt(const Object& sender, HurtType type, float damage) {
  Healthy& health = *Healthy::instance;
  // A hero without health is refused here too, so further hits cannot count while fall still waits
  // for him to reach the ground.
  if (!Master::IsGameRun() || m_hero.hasWin || SkillManage::isSkill() || m_isReviving ||
      health.HealthyValue() <= 0 || m_hero.isPush() || m_hero.lead.isTakenBy(Leader::NextRoad) ||
      m_hero.playerAction->CantPlayerHurt())
    return false;
  int loss = lossBy(damage);
  // A loss equal to his health is deadly: 30 of 30 goes to the other branch.
  if (loss < health.HealthyValue()) {
    react(sender, type);
    health.HealthyValue(health.HealthyValue() - loss);
    say(Human::Hurt);
  } else {
    health.HealthyValue(0);
    die();
  }
  if (FightHud::current) FightHud::current->OnPlayerDropBlood(loss);
  return true;
}

int HeroLife::lossBy(float damage) const {
  return Damage::toHero(damage, Healthy::instance->GetDefend());
}

void HeroLife::react(const Object& sender, HurtType type) {
  PlayerAction& action = *m_hero.playerAction;
  action.SetHurtType(int(type));
  if (type == HurtType::普通受伤) {
    // A plain hit does not break off his attack, though the effect below is shown all the same.
    if (!action.IsAttackState()) action.SetState(ActionState::Hurt, 0);
    m_hero.characterModelCtrl->PlayHurtEffect();
    return;
  }
  // A heavier hit ends whatever he does before the hurt state is set, unless he is in a forced
  // hurt state already.
  if (!action.IsForceHurtState()) action.SetState(ActionState::None);
  action.SetState(ActionState::Hurt, 1);
  // True when the sender stands further along z than he does.
  action.SetHurtDirection(sender.position().z > m_hero.object().position().z);
}

// --- death

void HeroLife::die() {
  // The win is asked first, so that a winner is never marked as dying. The exchange lets several
  // calls start a single fall.
  if (!m_hero.hasWin && !std::exchange(m_isDying, true)) fall(m_hero);
}

// Time may run out while he comes back to life. The camera has to be back, too, or it would never find its place again.
Routine HeroLife::fall(Ref<PlayerControl> hero) {
  co_await until([this, hero] { return Master::IsGameRun() && hero->IsOnRoad() && !m_isReviving; });
  // Taking the lead has to come before the state Dead: those who lose him are told at once, and
  // that can set his state to None.
  if (!hero->lead.take(Leader::Death, *hero)) {
    m_isDying = false;  // the level is won
    co_return;
  }
  hero->playerAction->SetState(ActionState::Dead);
  Master::GameState(GameState::Die);

  CameraFollow& cameras = *CameraFollow::instance;
  cameras.StopSmoothCameraShake();
  // Remembered before the reset below, because comeBack returns to this value at the end of the
  // flight.
  m_fieldOfView = cameras.cam.at(0)->fieldOfView;
  cameras.ResetFieldOfView();
  m_flight.begin(
      hero->deadSplineData, *(hero->IsDirectLeft() ? hero->deadLeftTarget : hero->deadRightTarget));

  if (PlayerEffect::instance) PlayerEffect::instance->StopAllEffects();
  hero->StopAttackDefendEffect();
  say(Human::death);
}

void HeroLife::update() {
  // offerToGoOn leaves the state Die, so the offer is made once, in the first frame that finds the
  // flight over.
  if (Master::GameState() == GameState::Die)
    m_flight.isOver() ? offerToGoOn() : m_flight.advance(Clock::delta());
  else if (m_isReviving && Master::IsGameRun())
    comeBack();
}

void HeroLife::offerToGoOn() {
  Master::GameState(GameState::Pause);
  EnemyManager::instance->PauseAllEnemys();
  EnemyManager::instance->DestoryAllEnemyBullets();
  showFoes(false);
  if (GameHelper::isGame())
    PushUI::Show({m_hero, &PlayerControl::PlayFailEvent});
  else
    OstrunLog::Error("主角死亡");
}

void HeroLife::showFoes(bool show) {
  auto set = [show](const Ref<Camera>& camera, const char* layer) {
    // Only the bit of this layer changes: a mask of binary 1110 without 0100 becomes 1010, and
    // showing the layer again restores 1110.
    int bit = int(Project::layerMask(layer));
    camera->mask = show ? camera->mask | bit : camera->mask & ~bit;
  };
  const auto& cameras = CameraFollow::instance->cam;
  set(cameras.at(0), "Enemy");
  if (cameras.size() > 1) set(cameras[1], "Skill");
}

void HeroLife::fail() {
  GameEventDispatcher::dispatcherEvent(
      *m_hero.characterModelCtrl, PlayerAnimatorEvent(PlayerAnimatorEventType::Fail));
  const auto& cameras = CameraFollow::instance->cam;
  if (cameras.size() > 1) cameras[1]->depth = kFailureDepth;
  WQUIInterface::instance->ShowTipUI(false);
}

// --- and life

void HeroLife::revive() {
  m_hero.shipsContrl->ResurrectionRefresh();
  // The maximum is read again first, since Resurrection fills his health up to it.
  Healthy::instance->InitAttribute();
  Healthy::instance->Resurrection();
  m_hero.playerAction->SetState(ActionState::None);
  GameEventDispatcher::dispatcherEvent(
      *m_hero.characterModelCtrl, PlayerAnimatorEvent(PlayerAnimatorEventType::Resurrect));

  Master::GameState(GameState::Running);
  // From here until comeBack has finished, hurt refuses every hit and a new fall has to wait.
  m_isReviving = true;
  m_isDying = m_hasClip = m_hasThrownFoes = false;
  EnemyManager::instance->ResumeAllEnemys();
  showFoes(true);
  CameraFollow::instance->ResetDepth();
  if (PlayerEffect::instance) PlayerEffect::instance->ShowResurrectEffect();
  if (LevelModelManager::instance) LevelModelManager::instance->Resurrection();
  say(Human::fuhuo);
}

void HeroLife::comeBack() {
  const PlayerAnimatorControl& body = *m_hero.characterModelCtrl->aniControl;
  // Once seen, the clip stays noted. Before that, the normalised time would be that of another
  // state and could throw the enemies back too soon.
  m_hasClip = m_hasClip || body.IsName("Resurrection");
  if (m_hasClip && !m_hasThrownFoes && body.GetCurrentStateNormalTime() >= m_hero.resurrectKeyframe) {
    m_hasThrownFoes = true;
    // No enemy is named here, while a finisher passes its own.
    EnemyManager::instance->AllEnemysResurrectHurt({});
  }
  if (!m_flight.isBack()) {
    // The negative step takes the camera back along the way it came.
    m_flight.advance(-Clock::delta());
    // This is reached once, in the frame in which the flight arrives.
    if (m_flight.isBack()) CameraFollow::instance->SetFieldOfView(m_fieldOfView);
  } else if (body.CheckAnimatorLastStateFinished()) {
    // The lead is kept until now, so the player's buttons do not reach him while he gets up.
    m_hero.lead.giveBack(Leader::Death, m_hero);
    m_isReviving = false;
  }
}
