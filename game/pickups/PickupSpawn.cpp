/*
 * Moves a pickup from its throw to its collection. `Init` starts it as Flying, after which
 * `onFrame` takes it through Bouncing to Resting, while `Place` makes it wait without moving. The
 * hero's touch, a long rest or a countdown from `LostItemManager` all end in `DestroySelf`, which
 * credits it and returns it to the pool. `State::None` marks one that is already collected.
 */
#include "game/pickups/PickupSpawn.h"

#include "core/data/GameDataManager.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/control/PlayerEffect.h"
#include "game/pickups/LostItemManager.h"
#include "game/run/control/Master.h"
#include "game/run/loading/SpawnManager.h"
#include "ui/audio/MusicManager.h"
#include "ui/hud/run/GameRunTipsUI.h"
#include "ui/hud/run/GameRunUI.h"

const Record PickupData::description = Record::of<PickupData>("PickupData").FIELDS(PickupData, type, num);

const Class PickupSpawn::description =
    Class::of<PickupSpawn>("PickupSpawn")
        .FIELDS(PickupSpawn, spawnID, pickupData, gravity, minHeight, maxHeight, bounceHeight, autoPickup,
                model, bombEffect, flyEffect)
        .operation("Place", &PickupSpawn::Place);

void PickupSpawn::InitLostItemAttribute() {
  InitRewardItemAttribute(minHeight, maxHeight, gravity);
}

// `Init` builds the path from these two values. If they are still 0, the throw has no duration and
// lands in the first frame.
void PickupSpawn::InitRewardItemAttribute(float lowest, float highest, float fall) {
  m_height = Random::range(lowest, highest);
  m_curGravity = fall;
}

void PickupSpawn::Init(Vec3 target, float /*angle*/) {
  Renew(State::Flying);
  // The path starts at the object's present position, so the object has to be placed before
  // `Init`. The path only views `bounceHeight`, which must not change while the pickup bounces.
  m_path = DropPath(object().position(), target, {m_height, m_curGravity, bounceHeight});
  LostItemManager::instance->AddPickup(*this);
}

void PickupSpawn::Place() {
  Renew(State::Placed);
}

// It comes from a pool, so it may have been collected before.
void PickupSpawn::Renew(State state) {
  m_curState = state;
  m_restTime = 0;
  // A countdown left from its last use would otherwise collect it again at once.
  m_autoPickupDelay.reset();
  if (model) model->setActive(true);
  for (const Ref<Object>& effect : {bombEffect, flyEffect})
    if (effect) effect->setActive(false);
}

void PickupSpawn::AutoPickup(float delay) {
  m_autoPickupDelay = delay;
}

void PickupSpawn::onFrame() {
  // Pickups also go on after the level is complete, so that those still lying there can be
  // collected.
  if (!Master::IsGameRun() && Master::GameState() != GameState::LevelComplete) return;
  // The countdown comes before the states, so it also collects a pickup that is in the air or
  // placed.
  if (m_autoPickupDelay && (*m_autoPickupDelay -= Clock::delta()) <= 0) return DestroySelf(true);
  if (m_curState == State::Flying || m_curState == State::Bouncing)
    Fly();
  else if (m_curState == State::Resting && autoPickup)
    Rest();
}

void PickupSpawn::Fly() {
  object().setPosition(m_path.advance(Clock::delta()));
  // `isOver` is asked first because `hasLanded` stays true after the last bounce; the other way
  // round, it would never rest.
  if (m_path.isOver())
    m_curState = State::Resting;
  else if (m_path.hasLanded())
    m_curState = State::Bouncing;
}

void PickupSpawn::Rest() {
  m_restTime += Clock::delta();
  if (m_restTime < LostItemManager::instance->autoPickupTime) return;
  MusicManager::PlayCoin();
  DestroySelf(true);
}

// The hero may stand there already when it lands, so it is not enough to hear when he comes.
void PickupSpawn::onContactStay(Collider& other) {
  // During the first flight a touch does not count, so the hero cannot collect it before it has
  // landed. From the first bounce on he can.
  if (m_curState == State::None || m_curState == State::Flying || !other.object().hasTag("Player")) return;
  MusicManager::PlayCoin();
  if (PlayerEffect::instance) PlayerEffect::instance->ShowPickUpEffect();
  DestroySelf(true);
}

void PickupSpawn::DestroySelf(bool showUI) {
  // A touch and a countdown may both ask for the same pickup. Setting `None` before anything else
  // lets only the first one count.
  if (m_curState == State::None) return;
  m_curState = State::None;
  // Only types 1 and 2 raise a total here; other types add nothing.
  if (pickupData.type == 1) GameDataManager::addVal(G_DataType::Diamond_Collectdion, pickupData.num);
  if (pickupData.type == 2) GameDataManager::addVal(G_DataType::Coin_Collection, pickupData.num);
  if (showUI && GameRunUI::instance) {
    Ref<Camera> camera = CameraFollow::instance->GetMainCamera();
    GameRunUI::instance->m_tipsUI->ShowCoin(pickupData.type, camera->toScreen(object().position()));
  }
  LostItemManager::instance->RemovePickup(*this);
  // It goes back last, because the position and the list entry are still needed above.
  SpawnManager::instance->PutbackSpawnObject(object());
}
