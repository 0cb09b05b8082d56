/*
 * Films close-ups of the hero with a new weapon or wings, or of his pet. Each Show method opens
 * the close-up and starts a routine in m_filming, which waits for its subject, plays a camera clip
 * and closes through HidePushCamera. The texts run beside it in m_texts and set isAttack and
 * isDefend, from which the closing shows the gains. Opening takes the lead over the hero and
 * switches off the cameras of CameraFollow; closing gives both back, so neither may be used
 * without the other.
 */
#include "game/offers/PushCamera.h"

#include "core/toolkit/CommonTools.h"
#include "core/toolkit/LimitedWait.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/base/Clock.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "engine/scene/Template.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/control/PlayerEffect.h"
#include "game/hero/control/ShipsControl.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/pets/PetAnimatorControl.h"
#include "game/pets/PetControl.h"
#include "game/pets/PetModelController.h"
#include "game/run/roads/GroundManager.h"
#include "ui/audio/MusicManager.h"
#include "ui/flow/DataSaveManger.h"
#include "ui/flow/Loadout.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/hud/run/GameRunEquipmentUI.h"
#include "ui/hud/run/GameRunTipsUI.h"
#include "ui/hud/run/GameRunUI.h"

const Record PushPropText::description =
    Record::of<PushPropText>("PushPropText").FIELDS(PushPropText, propType, text);

const Record PushTextConfig::description =
    Record::of<PushTextConfig>("PushTextConfig").FIELDS(PushTextConfig, textId, appearTime);

const Class PushCamera::description =
    Class::of<PushCamera>("PushCamera")
        .FIELDS(PushCamera, cam, wingPushAniName, weaponPushAniName, petPushAniName, wingTextCfg,
                weaponTextCfg, pushText, groundEffectName, changeWeaponEffectName, bgImg)
        .operation("PlayPetSelect", &PushCamera::PlayPetSelect);

namespace {

// Seconds. The fight goes on, and a blow may break off what the hero shows, so nothing is waited for without end. Whoever comes back
// to life meanwhile has a new pet.
constexpr float kUntilBegin = 1.5f, kUntilEnd = 8;
constexpr int kWeaponsOfRole = 3;

PlayerModelController& model() {
  return *PlayerControl::instance->characterModelCtrl;
}

Wait untilPlays(const Ref<AnimatorControl>& figure, const std::string& state) {
  // The figure and the name are captured by value, since the wait outlives this call. A missing
  // figure ends the wait.
  return untilOrTooLong([figure, state] { return !figure || figure->IsName(state); }, kUntilBegin);
}
Wait untilLeaves(const Ref<AnimatorControl>& figure, const std::string& state) {
  // Has to follow untilPlays: before the state has begun, the figure is not in it either, and this
  // wait would end at once.
  return untilOrTooLong([figure, state] { return !figure || !figure->IsName(state); }, kUntilEnd);
}

// What the hero tries out adds so many percent to his own strength.
float gainOf(int Loadout::*strength) {
  int own = Loadout::ofFighter(-1).*strength;
  int now = Loadout::ofFighter(*GameRunUI::s_pushItemID).*strength;
  // From 200 to 250 gives 25. The divisor is at least 1, so an own strength of 0 does not divide
  // by zero.
  return std::round(100 * float(now - own) / float(std::max(own, 1)));
}

Ref<Object> showAtHero(const std::string& effect) {
  // An empty name or a template that cannot be loaded gives no effect, so callers must check the
  // result.
  auto original = effect.empty() ? nullptr : Resources::load<Template>(effect);
  return original ? Ref<Object>(original->copyAt(PlayerControl::instance->trans->position())) : nullptr;
}

}  // namespace

void PushCamera::onCreated() {
  camAni = object().get<ClipPlayer>();
  // Kept because a close-up may change them. OpenPushCamera restores the pose before each clip,
  // and filmPet restores the mask at its end.
  initPos = cam->object().localPosition();
  initRot = cam->object().localRotation();
  cullingMask = cam->mask;
  if (bgImg) bgImg->setActive(false);
}

// --- what it shows

void PushCamera::ShowWeaponPushCamera(int weaponId) {
  openStage();
  m_filming.start(*this, &PushCamera::filmWeapon, weaponId);
}
void PushCamera::ShowWingPushCamera(bool isWakeUp) {
  openStage();
  m_filming.start(*this, &PushCamera::filmWings, isWakeUp);
}
void PushCamera::ShowPetPushCamera() {
  // A pet gets neither the ground effect nor the background that openStage adds.
  OpenPushCamera();
  m_filming.start(*this, &PushCamera::filmPet);
}

// The close-up ends even when what it shows has failed.
Routine PushCamera::filmWeapon(int weaponId) {
  co_await showWeapon(weaponId);
  HidePushCamera(false);
  if (const auto& hud = GameRunUI::instance; hud && hud->m_equipmentUI) {
    hud->m_equipmentUI->Show();
    // weaponId counts from 1 within the role, so with a weaponID of 7 the second weapon is number
    // 8.
    hud->m_equipmentUI->ShowTips(hud->m_roleAttr()->weaponID + weaponId - 1);
  }
}
Routine PushCamera::filmWings(bool isWakeUp) {
  co_await showWings();
  HidePushCamera(isWakeUp);
}
Routine PushCamera::filmPet() {
  co_await showPet();
  HidePushCamera(false);
  // Takes back the layers that showPet added, or later close-ups of weapons and wings would show
  // them too.
  cam->mask = cullingMask;
  if (PetControl::instance) PetControl::instance->ClosePush();
}

// The model itself takes the new weapon at the right moment, unless a blow hinders it.
Routine PushCamera::showWeapon(int weaponId) {
  model().playSwingWeapon(weaponId);
  // Sound, effect and camera clip start with the swing, or after 1.5 seconds if it does not come.
  co_await untilPlays(model().aniControl, "WeaponSwing");
  // The sounds are numbered through all roles, three to each: weapon 2 of playerId 1 gives 2 + 3 -
  // 1 = 4.
  MusicManager::PlayEquipmentSelect(weaponId + kWeaponsOfRole * model().playerId - 1);
  ShowChangeWeaponEffect();
  film(weaponPushAniName, weaponTextCfg);
  co_await untilOrTooLong([this] { return isOver("WeaponSwing"); }, kUntilEnd);
  // The model ends up with the weapon even if the swing was broken off or the wait ran out.
  model().PutOnWeapon(weaponId);
}

Routine PushCamera::showWings() {
  // The wings may not be on the model yet, so the wake-up waits a moment for them.
  co_await untilOrTooLong([] { return model().CheckWingShow(); }, kUntilBegin);
  model().playWakeUp(PlayerControl::instance->shipsContrl->weaponId);
  co_await untilPlays(model().aniControl, "WakeUp");
  MusicManager::PlaySelectWing(model().playerId);
  film(wingPushAniName, wingTextCfg);
  co_await untilOrTooLong([this] { return isOver("WakeUp"); }, kUntilEnd);
}

Routine PushCamera::showPet() {
  // Adds every layer that the cameras of the run show: a mask of 2 with cameras of 1 and 4 becomes
  // 7.
  for (const Ref<Camera>& camera : CameraFollow::instance->cam) cam->mask |= camera->mask;
  co_await untilOrTooLong([] { return bool(PetControl::instance); }, kUntilBegin);
  film(petPushAniName, {});
  co_await untilOrTooLong([this] { return !camAni || !camAni->isPlaying(); }, kUntilEnd);
}

void PushCamera::PlayPetSelect() {
  if (PetControl::instance && PetControl::instance->petModelCtrl)
    m_selecting.start(*this, &PushCamera::selectPet);
}

Routine PushCamera::selectPet() {
  ClipState clip = camAni->state(petPushAniName);
  // The camera clip stands still while the pet plays its selection. Both waits below have a time
  // limit, so the clip goes on even if that state never comes.
  clip.setSpeed(0);
  Ref<PetAnimatorControl> pet = PetControl::instance->petModelCtrl->aniControl;
  int skin = DataSaveManger::instance->GetVal(GameData_Type::pet_Skin);
  // Skins count from 0 and the states from 1, so skin 0 plays Select1.
  std::string select = fmt::format("Select{}", skin + 1);
  pet->playSelect(skin);
  co_await untilPlays(pet, select);
  MusicManager::PlaySelectPet(PlayerControl::instance->shipsContrl->petId);
  co_await untilLeaves(pet, select);
  clip.setSpeed(1);
}

// --- the course of a close-up

void PushCamera::film(const std::string& clip, const std::vector<PushTextConfig>& texts) {
  if (camAni && !clip.empty()) camAni->play(clip);
  m_texts.start(*this, &PushCamera::showTexts, texts);
}

bool PushCamera::isOver(std::string_view state) const {
  // The texts, the camera clip and the hero's state may end in any order, and the close-up lasts
  // as long as the longest. Callers wait for the state to begin first, or it would already count
  // as left.
  return !m_texts.isRunning() && !(camAni && camAni->isPlaying()) && !model().aniControl->IsName(state);
}

// Shows each text at its time, and ends when the last effect is over.
Routine PushCamera::showTexts(std::vector<PushTextConfig> texts) {
  // The list is a copy, since the routine outlives the call and removes what it has shown. A text
  // at 0.5 seconds with an effect of 2 seconds keeps it running until about 2.5.
  float end = 0;
  for (float time = 0; !texts.empty() || time < end; time += Clock::delta()) {
    // A text is removed as it is announced, so it appears once. After a long frame several can be
    // due together.
    std::erase_if(texts, [&](const PushTextConfig& text) {
      if (text.appearTime > time) return false;
      end = std::max(end, time + announce(pushText.at(text.textId)));
      return true;
    });
    co_await nextFrame();
  }
}

// Answers for how many seconds its effect is seen.
float PushCamera::announce(const PushPropText& text) {
  PlayerEffect& effects = *PlayerEffect::instance;
  // Stays 0 for attack and defence, whose icons do not hold up the end.
  float length = 0;
  if (text.propType == PropSpawnType::血量) length = effects.PlayAddBlood();
  if (text.propType == PropSpawnType::怒气) length = effects.PlayAngry();
  if (text.propType == PropSpawnType::攻击) {
    effects.IsAttackIconEffectShow();
    // Remembered for HidePushCamera, which shows the gain in percent when the HUD is back.
    isAttack = true;
  }
  if (text.propType == PropSpawnType::防御) {
    effects.IsDefendIconShow();
    isDefend = true;
  }
  if (GameRunUI::instance) GameRunUI::instance->m_tipsUI->ShowBuff(text.text);
  return length;
}

// --- opening and closing

void PushCamera::openStage() {
  OpenPushCamera();
  ShowGroundEffect();
  if (bgImg) bgImg->setActive(true);
}

void PushCamera::OpenPushCamera() {
  showPushCamera = true;
  Object& eye = cam->object();
  eye.setActive(true);
  eye.setLocalPosition(initPos);
  eye.setLocalRotation(initRot);
  CameraFollow::instance->SetCameraEnable(false);
  PlayerControl& hero = *PlayerControl::instance;
  hero.lead.take(Leader::Offer, hero);
  hero.TurnRight();
  if (GroundManager::instance) GroundManager::instance->EndGoAnimation();
  if (GameRunUI::instance) GameRunUI::instance->HideAllUI();
  // Otherwise the closing would show the gains of the close-up before.
  isAttack = isDefend = false;
  PlayerEffect::instance->HideAttackDefendIconEffect();
}

void PushCamera::HidePushCamera(bool isWakeUp) {
  // Only the first call after an opening does anything, so the hero's lead is not given back
  // twice.
  if (!std::exchange(showPushCamera, false)) return;
  // Texts may still be running if the wait ran out. They stop before the two flags are read, so
  // none is announced after the closing.
  m_texts.stop();
  CameraFollow::instance->SetCameraEnable(true);
  cam->object().setActive(false);
  PlayerControl& hero = *PlayerControl::instance;
  hero.lead.giveBack(Leader::Offer, hero);
  if (const auto& hud = GameRunUI::instance) {
    hud->initExceptTarget();
    if (isAttack) hud->ShowBuff(GameRunUI::TypeBuff::Attack, 1, gainOf(&Loadout::attack));
    if (isDefend) hud->ShowBuff(GameRunUI::TypeBuff::Defense, 1, gainOf(&Loadout::defence));
  }
  hero.ShowAttackDefendEffect(isWakeUp, isAttack, isDefend);
  if (bgImg) bgImg->setActive(false);
  DestroyEffect();
  PlayerEffect::instance->ShowAttackDefendIconEffect();
}

// --- effects

void PushCamera::ShowGroundEffect() {
  groundEffect = showAtHero(groundEffectName);
}
void PushCamera::ShowChangeWeaponEffect() {
  changeWeaponEffect = showAtHero(changeWeaponEffectName);
  if (changeWeaponEffect) CommonTools::PlayEffect(*changeWeaponEffect);
}
void PushCamera::DestroyEffect() {
  // Either may be empty, since wings make no weapon effect and a pet makes neither.
  for (const Ref<Object>& effect : {groundEffect, changeWeaponEffect})
    if (effect) effect->destroy();
}
