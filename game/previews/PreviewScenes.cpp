/*
 * Shows one role or pet on a stage of its own and films it into the texture that `DataController`
 * holds. Each init call goes through `show`, which clears the stage, stores the choice and
 * rebuilds the models. `RefreshPreviews` then starts one of two routines in `m_playing`: the blows
 * when there is no skill type, otherwise the skill. The stage is also the `SkillCaster` it hands
 * to each skill, so what a skill asks of its caster comes back here and moves the models.
 */
#include "game/previews/PreviewScenes.h"

#include "core/log/OstrunLog.h"
#include "core/models/GameModelHelper.h"
#include "core/toolkit/CommonTools.h"
#include "core/toolkit/LimitedWait.h"
#include "engine/base/Clock.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "engine/scene/Template.h"
#include "game/hero/action/ModelControl.h"
#include "game/hero/camera/CameraColorEffect.h"
#include "game/hero/camera/ShakeEffect.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/pets/PetModelController.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillHelper.h"
#include "ui/audio/MusicManager.h"
#include "ui/flow/DataController.h"
#include "ui/gear/skills/SkillManager.h"

const Record PositionInfo::description =
    Record::of<PositionInfo>("PositionInfo").field("localPosition", &PositionInfo::localPosition);

const Class PreviewScenes::description =
    Class::of<PreviewScenes, SkillCaster>("PreviewScenes")
        .FIELDS(PreviewScenes, m_positionRole, m_postionRoleBattle, m_positionPet, m_transformContainerRole,
                m_transformContainerPet, m_transformSkillParent, m_camera, m_cameraShakeEffect,
                m_cameraColorEffect, m_FdelayStart, m_Fdela, m_FdelayStartBatter, m_FdelaBatter);

namespace {

constexpr Vec3 kAboveAll{0, 100, 0};

// The index is clamped: with three places, 5 takes the last and -1 the first. An empty list has no
// valid range to clamp to, so the holder then stays where it is.
void placeAt(const Ref<Object>& holder, const std::vector<PositionInfo>& places, int index) {
  if (!places.empty())
    holder->setLocalPosition(places[std::clamp(index, 0, int(places.size()) - 1)].localPosition);
}

// The item is `kind` plus `number`, so `Role1` with 2 asks for the third role. The result is null
// when there is no helper or no model, and callers must test it. The model takes the layer of its
// holder, and its own pose is reset so that the holder alone decides the place.
Ref<Object> newModel(ItemIDCustom kind, int number, const Ref<Object>& holder, float size) {
  auto models = GameModelHelper::getGameModelHelperByItemIDStart(int(kind));
  Ref<Object> model = models ? models->loadModle(int(kind) + number).modelObj : nullptr;
  if (!model) return nullptr;
  model->setParent(*holder, Pose::KeepLocal);
  model->setLocalPosition(Vec3(0));
  model->setLocalRotation(Quat::none());
  model->setLocalScale(Vec3(size));
  model->setLayerOfAll(holder->layer());
  return model;
}

}  // namespace

// --- the stage

void PreviewScenes::Show(bool isShow) {
  // The copy must have run `onCreated` by the time `copyAt` returns, because the next line already
  // uses `instance`. Hiding a stage that does not exist yet also creates it.
  if (!instance) Resources::load<Template>("Previews/Previews")->copyAt(kAboveAll);
  Object& object = instance->object();
  if (isShow) {
    object.setActive(true);
    return instance->clearSkill();
  }
  if (object.isActive()) instance->clearSkill();
  object.setActive(false);
  MusicManager::StopUI();
}

void PreviewScenes::DestroyScenes() {
  if (!instance) return;
  // The running skill was given a reference to this stage, so it is ended while the stage still
  // exists.
  if (instance->object().isActive()) instance->clearSkill();
  instance->object().destroyNow();
}

// An existing stage is returned as it is, even when hidden; `prepare` is what makes it active
// again.
PreviewScenes& PreviewScenes::stage() {
  if (!instance) Show(true);
  return *instance;
}

// Every init call passes here and turns looping on again, so `SetLoop(false)` has an effect only
// after the init call.
void PreviewScenes::prepare() {
  object().setActive(true);
  clearSkill();
  attackGroundId = 0;
  // For calls that show without playing, this is the only stop of the old routine. That routine
  // holds on to parts of the model which `refreshRole` is about to destroy.
  m_playing.stop();
  m_camera->setTarget(DataController::instance->m_render);
  m_isLoop = true;
}

void PreviewScenes::clearSkill() {
  if (m_skill && !m_skill->isFinish()) m_skill->OnSkillEnd();
  m_skill = nullptr;
  // The children are collected first, so that removing one cannot shift the others under the loop.
  std::vector<Ref<Object>> pieces;
  for (int i = 0; i < m_transformSkillParent->childCount(); ++i)
    pieces.push_back(m_transformSkillParent->child(i));
  for (const Ref<Object>& piece : pieces) SkillHelper::DestroyObjectDelay(piece, 0);
  // A skill can switch this camera off through `setCameraEnabled`. One that is cut short must not
  // leave the stage dark, tinted or shaking for the next.
  setCameraEnabled(true);
  if (m_cameraColorEffect) m_cameraColorEffect->StopColor();
  if (m_cameraShakeEffect) m_cameraShakeEffect->HideShakeEffect();
}

// --- who is on it

void PreviewScenes::show(int roleID, int equipmentID, bool isWing, bool isGoldDress, int petID, int skillID) {
  prepare();
  m_roleID = roleID;
  m_equipmentID = equipmentID;
  m_isWing = isWing;
  m_isGoldDress = isGoldDress;
  m_petID = petID;
  // An id without an entry leaves `m_skillType` at `kNone`, just like no skill at all, and the
  // stage then chooses the place and the routine for blows.
  auto skill = skillID == kNone ? nullptr : SkillManager::instance->getSkillAttrsBySkillID(skillID);
  m_skillID = skillID;
  m_skillType = skill ? skill->skillType : kNone;
  RefreshModel();
}

void PreviewScenes::initRoleSkill(int roleID, int equipmentID, bool isWing, int skillID, bool isGoldDress) {
  show(roleID, equipmentID, isWing, isGoldDress, kNone, skillID);
  RefreshPreviews();
}
void PreviewScenes::initPetSkill(int petID, int skillID) {
  show(kNone, kNone, false, false, petID, skillID);
  RefreshPreviews();
}
void PreviewScenes::initRole(int roleID, int equipmentID, bool isWing, int skillID, bool isGoldDress) {
  show(roleID, equipmentID, isWing, isGoldDress, kNone, skillID);
}
void PreviewScenes::initRoleBattle(int roleID, int equipmentID, bool isWing, bool isGoldDress) {
  show(roleID, equipmentID, isWing, isGoldDress, kNone, kNone);
}
void PreviewScenes::initPet(int petID, int skillID) {
  show(kNone, kNone, false, false, petID, skillID);
}

// Models come first, since the routine works on the role that `RefreshModel` has just made.
void PreviewScenes::Refresh() {
  RefreshModel();
  RefreshPreviews();
}

// Both run each time, because each removes its old model before it looks at its number. That is
// how a role disappears when a pet follows, and the other way round.
void PreviewScenes::RefreshModel() {
  refreshRole();
  refreshPet();
}

// A pet's skill is led by the first role, whom nobody sees.
void PreviewScenes::refreshRole() {
  // Everything is dropped before the early returns, so a null `m_modelControlRole` reliably means
  // that nobody can perform. `RefreshPreviews` depends on that.
  if (m_objectModelRole) m_objectModelRole->destroy();
  m_objectModelRole = nullptr;
  m_modelControlRole = nullptr;
  m_modelControl = nullptr;
  bool isHidden = m_petID != kNone;
  int role = isHidden ? 0 : m_roleID;
  if (role == kNone) return;
  // Size 0 hides the leader of a pet's skill, yet he keeps an animator, and `playSkill` times
  // itself by it.
  m_objectModelRole = newModel(ItemIDCustom::Role1, role, m_transformContainerRole, isHidden ? 0 : 1);
  if (!m_objectModelRole) return;

  m_modelControlRole = m_objectModelRole->getBelow<PlayerModelController>();
  m_modelControlRole->init();
  m_modelControlRole->SetPlayerId(role);
  m_modelControlRole->ChangeAnimatorController(role);
  m_modelControlRole->ShowWing(m_isWing);
  m_modelControlRole->PutOnWeapon(m_equipmentID);
  m_modelControlRole->SetInteger("weaponId", m_equipmentID);
  m_modelControlRole->ShowGoldDress(m_isGoldDress);
  if (m_skillType == kNone) {
    placeAt(m_transformContainerRole, m_postionRoleBattle, m_roleID);
    m_modelControlRole->ShowAttackEffect(role);
  } else {
    // Types count from 1 and places from 0, so type 3 stands at index 2.
    placeAt(m_transformContainerRole, m_positionRole, m_skillType - 1);
  }
  m_modelControl = m_modelControlRole->object().add<ModelControl>();
  // `load` is given the role counted from 1: role 0 loads number 1.
  m_modelControl->load(role + 1);
}

// The pet has no routine of its own; `perform` sets it moving together with the role.
void PreviewScenes::refreshPet() {
  if (m_objectModelPet) m_objectModelPet->destroy();
  m_objectModelPet = nullptr;
  m_modelControlPet = nullptr;
  if (m_petID == kNone) return;
  m_objectModelPet = newModel(ItemIDCustom::Pet, m_petID, m_transformContainerPet, 1);
  if (!m_objectModelPet) return;
  m_modelControlPet = m_objectModelPet->getBelow<PetModelController>();
  m_modelControlPet->init();
  m_modelControlPet->ChangeSkinMax();
  placeAt(m_transformContainerPet, m_positionPet, m_petID);
}

// --- what he shows

void PreviewScenes::RefreshPreviews() {
  m_playing.stop();
  if (!m_modelControlRole) return;
  if (m_skillType == kNone)
    m_playing.start(*this, &PreviewScenes::playCombo);
  else
    m_playing.start(*this, &PreviewScenes::playSkill);
}

void PreviewScenes::stand() {
  if (m_modelControlRole) m_modelControlRole->aniControl->playStand();
}

Routine PreviewScenes::playCombo() {
  co_await seconds(m_FdelayStartBatter);
  PlayerAnimatorControl& figure = *m_modelControlRole->aniControl;
  const ModelControlData& blows = m_modelControl->data;
  // A weapon without a set of blows ends the routine here, and `isPlaying` turns false.
  int set = blows.setOf(m_equipmentID);
  if (set < 0 || set >= int(blows.allAttacksData.size())) co_return;
  const auto& chains = blows.allAttacksData[set].attackDataCfg;
  if (chains.empty()) co_return;
  if (blows.allAttacksData.size() > 1) m_modelControlRole->SetInteger("attacksIndex", set);

  do {
    // A role with a single chain repeats it: `attackGroundId` 1 is cut down to index 0.
    const auto& chain = chains[std::min(attackGroundId, int(chains.size()) - 1)].attackDataArray;
    for (int i = 0; i < int(chain.size()); ++i) {
      figure.playAttack(attackGroundId, i);
      // Blow 0 is the state "Attack1". Without this wait the time read below could still be that
      // of the state before, already past 1, and the blow would count as over at once.
      co_await untilOrTooLong([&figure, i] { return figure.IsName(fmt::format("Attack{}", i + 1)); });
      for (const std::string& name : chain[i].effectName) playEffect(name);
      co_await untilOrTooLong([&figure] { return figure.GetCurrentStateNormalTime() >= 1; });
    }
    // Turns 0 into 1 and 1 into 0. The value outlives the routine, so `RefreshPreviews` alone goes
    // on with the other chain; `prepare` goes back to 0.
    attackGroundId = 1 - attackGroundId;
    stand();
    co_await seconds(m_FdelaBatter);
  } while (m_isLoop);
}

// Effects are parts of the role's model, found by name. An empty or unknown name is passed over.
void PreviewScenes::playEffect(const std::string& name) const {
  Ref<Object> effect = name.empty() ? nullptr : m_objectModelRole->findBelow(name);
  if (effect) CommonTools::replayEffect(*effect);
}

Routine PreviewScenes::playSkill() {
  co_await seconds(m_FdelayStart);
  bool isFirst = true;
  do {
    m_skill = SkillBase::create(TypeSkill::Id(m_skillType), nullptr, *this, bool(m_modelControlPet));
    if (!m_skill) {
      OstrunLog::Error("无此技能", m_skillType);
      co_return;
    }
    m_skill->initSkill();
    // `exchange` yields true in the first round only, so a looping skill does not start its sounds
    // again here.
    if (std::exchange(isFirst, false) && MusicManager::instance) {
      MusicManager::PlaySkillSound(m_skillID);
      m_skill->playMusicEffect();
    }
    // The round's length in seconds: a skill of 2 with a pause of 1 gives 2 * 1.5 + 1 = 4. If it
    // is finished after 2.5, he stands for the other 1.5; if it takes longer than 4, the next
    // round follows at once.
    float rest = m_skill->m_FdurationTime * 1.5f + m_Fdela;
    co_await untilOrTooLong([this] { return m_modelControlRole->aniControl->IsTag("Skill"); });
    // `clearSkill` can set `m_skill` to null while this waits, so it is tested again after every
    // frame.
    while (m_skill && !m_skill->isFinish()) {
      co_await nextFrame();
      rest -= Clock::delta();
    }
    stand();
    if (rest > 0) co_await seconds(rest);
  } while (m_isLoop);
}

// --- as a caster

void PreviewScenes::gatherStrength() {
  m_modelControlRole->playSkillBQ();
}
void PreviewScenes::perform(const SkillBase& skill) {
  m_modelControlRole->playSkill(skill.m_animationID);
  if (m_modelControlPet) m_modelControlPet->playPreviews();
}
void PreviewScenes::performPart(int index) {
  m_modelControlRole->playSkillNext(index);
}
void PreviewScenes::setCameraEnabled(bool isEnabled) {
  m_camera->object().setActive(isEnabled);
}
// The skill's own camera draws into the same target, so the panels go on showing the picture
// without knowing of the change.
void PreviewScenes::takeCamera(Camera& ofSkill) const {
  ofSkill.setTarget(m_camera->target());
}
