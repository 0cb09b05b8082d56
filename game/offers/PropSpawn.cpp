/*
 * Takes props out of the pool, lets them jump onto the road and gives their effects to the hero
 * who touches them. Drop places a prop and calls Init, which prepares the jump and adds the prop
 * to LostItemManager; onFrame then moves it, and contacts count once it has landed. A touch puts
 * the prop away before its effects are applied. Weapons and wings are offers: they do not jump,
 * and RunOffer gets a callback that can start a close-up.
 */
#include "game/offers/PropSpawn.h"

#include "core/data/GameDataManager.h"
#include "engine/base/Clock.h"
#include "engine/base/EnumNames.h"
#include "engine/base/Random.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/Healthy.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/control/PlayerEffect.h"
#include "game/hero/control/ShipsControl.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/offers/PushCamera.h"
#include "game/offers/RunOffer.h"
#include "game/pickups/LostItemManager.h"
#include "game/run/control/Master.h"
#include "game/run/loading/SpawnManager.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/skills/GameRunEnergyUI.h"
#include "ui/hud/speak/UISpeak.h"

const Names& names(PropSpawnType) {
  static const Names table = namesOf<PropSpawnType, int(PropSpawnType::血量), int(PropSpawnType::翅膀)>();
  return table;
}

const Record PropSpawnData::description =
    Record::of<PropSpawnData>("PropSpawnData").FIELDS(PropSpawnData, type, num, duration);

const Class PropSpawn::description =
    Class::of<PropSpawn>("PropSpawn")
        .FIELDS(PropSpawn, spawnID, propSpawnData, gravity, minHeight, maxHeight, bounceHeight);

namespace {

constexpr int kBestWeapon = 3;
constexpr float kFirstBounce = 0.25f;  // the share of the throw that it goes on

}  // namespace

// --- onto the road

bool PropSpawn::isOfUse(int spawnID) {
  const PlayerControl& hero = *PlayerControl::instance;
  // Drop does not ask this itself, so whoever drops an offer has to. A hero with weapon 2 can
  // still be offered 3, but with 3 there is nothing better.
  if (spawnID == kWeapon) return hero.shipsContrl->weaponId < kBestWeapon;
  if (spawnID == kWings) return !hero.characterModelCtrl->CheckWingShow();
  return true;
}

Ref<PropSpawn> PropSpawn::Drop(int spawnID, Vec3 from, Vec3 target) {
  Ref<Object> taken = SpawnManager::instance->GetSpawnObject(SpawnType::道具, spawnID);
  if (!taken) return {};
  taken->setPosition(from);
  taken->setRotation(Quat::none());
  taken->setActive(true);
  Ref<PropSpawn> prop = taken->get<PropSpawn>();
  prop->Init(target);
  // An offer is for the next weapon: a hero who holds 1 is shown 2.
  if (spawnID == kWeapon) prop->SetWeaponId(PlayerControl::instance->shipsContrl->weaponId + 1);
  return prop;
}

void PropSpawn::Init(Vec3 target) {
  // A prop from the pool may still have the dialogue of its last use, so a new one has to be set
  // after Drop.
  speakID = -1;
  // An offer does not jump, so it can be touched at once. Other props wait until onFrame finds
  // that they have landed.
  isBounce = isOffer();
  if (spawnID == kWings) mark(SpawnManager::instance->wingIcon);
  target.z = PlayerControl::instance->inField(target.z);  // beyond the walls he would only see it lie
  // The height is drawn anew for each jump, so props from one enemy can fly differently.
  if (!isOffer())
    m_path = DropPath(object().position(), target,
                      {Random::range(minHeight, maxHeight), gravity, bounceHeight, kFirstBounce});
  LostItemManager::instance->AddProp(*this);
}

void PropSpawn::SetWeaponId(int weapon) {
  weaponId = weapon;
  const SpawnManager& pool = *SpawnManager::instance;
  mark(weapon == 2 ? pool.weaponIcon1 : pool.weaponIcon2);
}

void PropSpawn::mark(const Ref<Object>& marker) {
  // The marker is an object of SpawnManager that is moved here and not copied, so it can stand at
  // one offer at a time.
  m_marker = marker;
  if (!marker) return;
  marker->setPosition(object().position());
  marker->setActive(true);
}

void PropSpawn::onFrame() {
  if (isOffer() || m_path.isOver()) return;
  // A jump also goes on after the level is complete, but stands still in other states in which the
  // game does not run.
  if (!Master::IsGameRun() && Master::GameState() != GameState::LevelComplete) return;
  object().setPosition(m_path.advance(Clock::delta()));
  isBounce = m_path.hasLanded();
}

void PropSpawn::PutAway() {
  // Cleared first, so a further contact with the same prop gives nothing.
  isBounce = false;
  if (m_marker) m_marker->setActive(false);
  // Forgotten here, or a later use of this prop could hide a marker that stands at another one.
  m_marker = nullptr;
  LostItemManager::instance->RemoveProp(*this);
  SpawnManager::instance->PutbackSpawnObject(object());
}

// --- to the hero

// He may stand there already when it lands, so it is not enough to hear when he comes.
void PropSpawn::onContactStay(Collider& other) {
  if (!isBounce || !other.object().hasTag("Player")) return;
  // The offer stays where it is, and the next contact asks again.
  if (isOffer() && !RunOffer::isPossible()) return;
  // Read before the prop goes back into the pool, where its position no longer counts.
  Vec3 place = object().position();
  PutAway();
  GetProp(place);
}

void PropSpawn::GetProp(Vec3 place) {
  Healthy& health = *Healthy::instance;
  PlayerEffect& effects = *PlayerEffect::instance;
  const auto& hud = GameRunUI::instance;
  for (const auto& [type, num, duration] : propSpawnData) switch (type) {
      case PropSpawnType::血量:
        health.heal(num);
        if (hud) hud->OnPlayerDropBlood(0);
        effects.ShowAddBloodEffect();
        break;
      case PropSpawnType::防御:
        // Healthy is told only the amount; the duration goes to PlayerEffect.
        health.TempDefend(num);
        effects.ShowDefendEffect(duration, num);
        break;
      case PropSpawnType::攻击:
        health.TempAttack(num);
        effects.ShowAttackEffect(duration, num);
        break;
      case PropSpawnType::怒气:
        // The energy is added through the HUD, so without one the hero gets only the effect. The
        // prop's point on the screen goes along with it.
        if (hud)
          hud->m_energyUI->AddEnergyPoint(num, num, CameraFollow::instance->GetMainCamera()->toScreen(place));
        effects.ShowAngryEffect();
        break;
      case PropSpawnType::武器:
        RunOffer::make(UISpeak::ShowPush_Equipment, speakID, {*this, &PropSpawn::WeaponPushCallBack});
        break;
      case PropSpawnType::翅膀:
        RunOffer::make(UISpeak::ShowPush_Wing, speakID, {*this, &PropSpawn::WingPushCallBack});
        break;
    }
}

void PropSpawn::WeaponPushCallBack(bool show) {
  const Ref<PushCamera>& closeUp = PlayerControl::instance->pushCamera;
  // The weapon comes from Weapon_Index and not from weaponId, since the prop is already back in
  // the pool and may have been used again.
  if (show && closeUp) closeUp->ShowWeaponPushCamera(GameDataManager::getVali(G_DataType::Weapon_Index));
}

void PropSpawn::WingPushCallBack(bool show) {
  const Ref<PushCamera>& closeUp = PlayerControl::instance->pushCamera;
  if (show && closeUp) closeUp->ShowWingPushCamera(false);
}
