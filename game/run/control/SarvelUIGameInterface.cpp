/*
 * Passes the wishes of menus and HUD on to the hero, the skills, the run and the preview stage.
 * Moves and skills first go through tests of the lesson, the hero and the camera, and a refused
 * one ends there without effect. Pauses go through `RunPause`, or through the saved state in
 * `Master` when a panel interrupts. Questions that may come without a run test the instance they
 * need; the hero's moves and skills expect a living hero.
 */
#include "game/run/control/SarvelUIGameInterface.h"

#include "core/log/OstrunLog.h"
#include "engine/animation/Animator.h"
#include "engine/scene/Scene.h"
#include "game/contest/FishContest.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/Healthy.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/control/PlayerEffect.h"
#include "game/hero/control/ShipsControl.h"
#include "game/previews/PreviewScenes.h"
#include "game/run/control/Master.h"
#include "game/run/control/RunPause.h"
#include "game/run/loading/AssetManager.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillManage.h"
#include "game/tutorial/TutorialManager.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/gear/skills/SkillV2.h"
#include "ui/hud/props/UIPropInfo.h"
#include "ui/hud/run/GameRunUI.h"

namespace {

constexpr const char* kNoTouch = "xx_hb";  // a part of models that nobody may touch

// Reads the instance anew in each call and without a test, so whatever uses it needs a hero in the
// scene.
PlayerControl& hero() {
  return *PlayerControl::instance;
}
PlayerAction& action() {
  return *hero().playerAction;
}
TutorialManager& lessons() {
  return *TutorialManager::instance;
}

// A shot of the camera holds the hero.
bool isHeld() {
  return CameraFollow::instance->playerStop();
}
bool refusesBlows() {
  // While `isTutorial` is set, this refuses outright; the plain attack instead asks the lesson
  // about its own button.
  return lessons().isTutorial || hero().CloseButtonEvent() || isHeld();
}

// The skill buttons of the HUD count from 1. While the lesson on skills runs, only the one that it shows works.
bool refusesSkill(int buttonID) {
  // While that lesson runs, buttons 1, 2 and so on are refused and only a number below 1 passes.
  // Outside it the number does not matter, but `CanPressedButton` must still agree.
  return (buttonID >= 1 && lessons().IsTeaching(TypeTeaching::Skill)) ||
         !lessons().CanPressedButton(TypeTeaching::Skill);
}
bool cannotCast() {
  // Holds back the hero's own skills; the pet's skill does not ask this.
  return action().curHurtHeight > 0;
}

std::shared_ptr<SkillV2> skillOf(int id) {
  // An id below 1 means no skill and is never looked up, so callers must be ready for null.
  return id < 1 ? nullptr : AdditionManager::instance->CalcSKillAddition(id, 0);
}

// What the figure of a menu plays.
Animator::Playing playingOf(const Ref<Object>& model) {
  auto animator = model->getBelow<Animator>();
  // A model without an animator gets a default `Playing`, so callers need no test of their own.
  return animator ? animator->current() : Animator::Playing();
}
// `N` follows from the braces at the call, so each caller can list as many states as it needs.
// Names must match in full.
template <std::size_t N>
bool playsOneOf(const Ref<Object>& model, const std::string_view (&states)[N]) {
  return std::ranges::find(states, playingOf(model).name) != std::end(states);
}

}  // namespace

// --- the hero's moves

bool SarvelUIGameInterface::getRoleDirection() {
  return !hero().IsDirectLeft();
}

void SarvelUIGameInterface::roleMoveToRight() {
  // During a contest the buttons steer that alone, and neither the lesson nor the hero hears of
  // them.
  if (FishContest::instance) return FishContest::instance->turn(1);
  // This only notes the held direction. It stays noted until something else changes it, as
  // `RunPause::standStill` does when it sets it to None.
  if (lessons().CanPressedButton(TypeTeaching::Right)) hero().holdKeyType = HoldDirKey::Right;
}

void SarvelUIGameInterface::roleMoveToleLeft() {
  if (FishContest::instance) return FishContest::instance->turn(-1);
  if (lessons().CanPressedButton(TypeTeaching::Left)) hero().holdKeyType = HoldDirKey::Left;
}

void SarvelUIGameInterface::roleReleaseAttackSkill() {
  if (FishContest::instance) return FishContest::instance->fire();
  // All refusals come before `ResumeGame`, so a press that is turned down leaves a pause as it
  // was.
  if (hero().CloseButtonEvent() || isHeld()) return;
  if (!lessons().CanPressedButton(TypeTeaching::Attack) && !lessons().CanPressedButton(TypeTeaching::Attacks))
    return;
  // Outside a pause this does nothing, so it needs no test here.
  ResumeGame();  // the lesson on chains of blows waits in a pause
  action().CheckDoubleAttack();
}

bool SarvelUIGameInterface::roleReleaseSpecialAttack() {
  return !refusesBlows() && action().CheckSpecialAttack();
}

// There is no such attack in this game, so the answer is the same in every state.
bool SarvelUIGameInterface::roleReleasePKFinishAttack() {
  return false;
}
bool SarvelUIGameInterface::roleReleasePKRoll() {
  return !hero().CloseButtonEvent() && !isHeld() && action().UsePKRoll();
}

// --- skills and props

bool SarvelUIGameInterface::CanUseSkill(const std::shared_ptr<SkillConfig>&, int buttonID) {
  // The hero is asked by another method here than in `UseSkill`, so a yes does not promise that
  // the cast will be accepted.
  if (cannotCast() || hero().CloseSkillButtonEventIgnorePause() || refusesSkill(buttonID)) return false;
  return !SkillManage::isSkill();
}

bool SarvelUIGameInterface::UseSkill(const std::shared_ptr<SkillConfig>& skill, int buttonID) {
  if (cannotCast() || hero().CloseSkillButtonEvent() || refusesSkill(buttonID)) return false;
  // The lesson hears of the press before the cast, whether or not `UseSkill` then succeeds.
  lessons().SetButtonPressed();
  return SkillManage::instance->UseSkill(int(skill->skillType), false, skill);
}

bool SarvelUIGameInterface::UseSkillPet(const std::shared_ptr<SkillConfig>& skill) {
  // The pet's skill counts as button 1, so the lesson on skills refuses it.
  if (hero().CloseSkillButtonEvent() || refusesSkill(1)) return false;
  lessons().SetButtonPressed();
  return SkillManage::instance->UseSkill(int(skill->skillType), true, skill);
}

void SarvelUIGameInterface::initCacheSkill(const std::vector<int>& skills) {
  SkillBase::initCache(skills);
}

int SarvelUIGameInterface::getSkillItemId(int skillId) {
  auto skill = skillOf(skillId);
  return skill ? skill->config->itemID : -1;
}

// The second argument has no effect: the time is that of the skill calculated with 0 in `skillOf`.
// Without a skill the answer is 0.
float SarvelUIGameInterface::GetSkillCDTime(int petid, int) {
  auto skill = skillOf(petid);
  return skill ? skill->cdTime : 0;
}

void SarvelUIGameInterface::UseProp(const UIPropInfo& propInfo) {
  Healthy& health = *hero().shipsContrl->healthy;
  switch (propInfo.type) {
    case UIPropType::血量:
      health.AddHealthyValueMul(propInfo.num);
      // The HUD is told only after the health has been changed, and with a drop of 0, since
      // nothing was lost.
      if (FightHud::current) FightHud::current->OnPlayerDropBlood(0);
      return PlayerEffect::instance->ShowAddBloodEffect();
    case UIPropType::攻击:
      health.TempAttack(propInfo.num);
      // The duration goes to the effect alone; `TempAttack` gets just the amount. Defence works
      // the same way.
      return PlayerEffect::instance->ShowAttackEffect(propInfo.duration, propInfo.num);
    case UIPropType::防御:
      health.TempDefend(propInfo.num);
      return PlayerEffect::instance->ShowDefendEffect(propInfo.duration, propInfo.num);
  }
}

// --- the run

bool SarvelUIGameInterface::isTutorial() {
  return TutorialManager::instance && TutorialManager::instance->IsTutorial();
}

void SarvelUIGameInterface::overCg() {
  // Both the object and the message are found by name, so renaming either breaks the link without
  // an error from the compiler. Without such an object nothing happens.
  if (Ref<Object> control = Scene::find("Control")) control->send("OverCG");
}

void SarvelUIGameInterface::createRoadAndRole(bool) {
  hero().shipsContrl->initShips();
}

void SarvelUIGameInterface::Resurrection() {
  if (PlayerControl::instance) PlayerControl::instance->Resurrection();
}

float SarvelUIGameInterface::getLoadAssetPercent() {
  // Before there is a manager the progress reads as 0, so a loading screen can ask from its first
  // frame.
  return AssetManager::instance ? AssetManager::instance->loadedAssetPercent : 0;
}

bool SarvelUIGameInterface::PauseGame() {
  return RunPause::begin();
}

void SarvelUIGameInterface::ResumeGame() {
  RunPause::end();
}

void SarvelUIGameInterface::SaveGameStateAndPause() {
  // The state must be saved before it is overwritten below. If the run was paused already, Pause
  // is saved, and `ReverseGameState` then leaves it paused.
  Master::PreGameState(Master::GameState());
  // Only a running fight is brought to a stop here; from other states such as Start or Die just
  // the state changes.
  if (Master::IsGameRun()) RunPause::standStill();
  Master::GameState(GameState::Pause);
}

void SarvelUIGameInterface::ReverseGameState() {
  // This goes through `GameState`, not `SetState`, so that a return to Running also lifts the
  // standstill and turns multi-touch and short steps back on.
  Master::GameState(Master::PreGameState());
}

bool SarvelUIGameInterface::IsGameRunState() {
  return Master::IsGameRun();
}

void SarvelUIGameInterface::HidePlayer() {
  if (CameraFollow::instance) CameraFollow::instance->ResetDepth();
}

// --- the preview stage

void SarvelUIGameInterface::PreviewScenes_Show(bool isShow) {
  PreviewScenes::Show(isShow);
}
void SarvelUIGameInterface::PreviewScenes_Destroy() {
  PreviewScenes::DestroyScenes();
}
void SarvelUIGameInterface::PreviewScenes_initRoleSkill(
    int roleID, int equipmentID, bool isWing, int skillType, bool showGold) {
  PreviewScenes::stage().initRoleSkill(roleID, equipmentID, isWing, skillType, showGold);
}
void SarvelUIGameInterface::PreviewScenes_initRole(
    int roleID, int equipmentID, bool isWing, int skillType, bool showGold) {
  PreviewScenes::stage().initRole(roleID, equipmentID, isWing, skillType, showGold);
}
void SarvelUIGameInterface::PreviewScenes_initWeapon(int roleID, int equmentID, bool wingID, bool showGold) {
  PreviewScenes::stage().initRoleBattle(roleID, equmentID, wingID, showGold);
}
void SarvelUIGameInterface::PreviewScenes_initPet(int petID, int skillType) {
  PreviewScenes::stage().initPet(petID, skillType);
}
void SarvelUIGameInterface::PreviewScenes_initPetSkill(int petID, int skillType) {
  PreviewScenes::stage().initPetSkill(petID, skillType);
}
// Each figure of a menu asks for it once it has shown itself, also the pet beside a role, and those behind the panel with the stage.
void SarvelUIGameInterface::PreviewScenes_playSkill() {
  auto& stage = PreviewScenes::instance;
  // The first request starts the preview. Those that come while it plays are dropped, as are those
  // without a running stage.
  if (stage && stage->isRunning() && !stage->isPlaying()) stage->RefreshPreviews();
}
void SarvelUIGameInterface::PreviewScenes_SetLoop(bool isLoop) {
  PreviewScenes::stage().SetLoop(isLoop);
}

// --- figures in the menus

bool SarvelUIGameInterface::IsIdlePlaying(const Ref<Object>& pet) {
  return playsOneOf(pet, {"WakeUp"});
}

bool SarvelUIGameInterface::IsIdleWeaponPlaying(const Ref<Object>& pet) {
  return playsOneOf(pet, {"Weapon1Selected", "Weapon2Selected", "Weapon3Selected"});
}

bool SarvelUIGameInterface::IsIdlePetPlaying(const Ref<Object>& pet) {
  return playsOneOf(pet, {"Select1", "Select2", "Select3"});
}

float SarvelUIGameInterface::getIdleTimePlaying(const Ref<Object>& pet) {
  return playingOf(pet).length;
}

bool SarvelUIGameInterface::isTouchPetAvilable(const Ref<Object>& obj) {
  return !obj->findBelow(kNoTouch);
}

// This and the three methods after it only leave a line in the log; no figure moves.
void SarvelUIGameInterface::PlayChoiceAnima(int petId) {
  OstrunLog::Log("PlayChoiceAnima:", petId);
}
void SarvelUIGameInterface::PlayRoleChoiceAnima(int aniId) {
  OstrunLog::Log("PlayRoleChoiceAnima:", aniId);
}
void SarvelUIGameInterface::PlayNeedPetAni() {
  OstrunLog::Log("PlayNeedPetAni:");
}
void SarvelUIGameInterface::PlayRoleFailAnim() {
  OstrunLog::Log("PlayRoleFailAnim_");
}
