/*
 * Starts, tracks and ends the one skill that may run at a time, and is its caster unless another
 * one is given. UseSkill refuses while a kind is set; otherwise initSkill creates the skill,
 * stores it and starts it. The skill then calls the caster methods, which pass its wishes on to
 * the hero, the pet, the cameras and the enemies. onEnd clears the kind and the stored skill, and
 * only then can the next one begin.
 */
#include "game/skills/SkillManage.h"

#include "engine/base/Console.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "game/enemies/figures/EnemyBase.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/pets/PetAction.h"
#include "game/pets/PetControl.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillEnemyData.h"
#include "game/skills/SkillHelper.h"

const Class SkillManage::description = Class::of<SkillManage, RunCaster>("SkillManage");

namespace {

struct EnemyData {
  int type;
  const char* record;
};
// The strings must match the class names registered for the records. Kinds that are not listed,
// such as 火莲阵 or 千剑诀, have no record.
constexpr EnemyData kEnemyData[] = {
    {TypeSkill::激光炮, "SkillEnemyDataJGP"},       {TypeSkill::暴风雪, "SkillEnemyDataBFX"},
    {TypeSkill::大海无量, "SkillEnemyDataDHWL"},    {TypeSkill::星陨弹, "SkillEnemyDataXYD"},
    {TypeSkill::岩球弹, "SkillEnemyDataYQD"},       {TypeSkill::火龙卷, "SkillEnemyDataHLJ"},
    {TypeSkill::飓风, "SkillEnemyDataJF"},          {TypeSkill::龙卷风, "SkillEnemyDataLJF"},
    {TypeSkill::箭雨, "SkillEnemyDataJY"},          {TypeSkill::毒弹, "SkillEnemyDataDD"},
    {TypeSkill::陨石天降, "SkillEnemyDataYSTJ"},    {TypeSkill::电光一闪, "SkillEnemyDataDGYS"},
    {TypeSkill::雷霆万钧, "SkillEnemyDataLTWJ"},    {TypeSkill::万剑诀, "SkillEnemyDataWJJ"},
    {TypeSkill::龙卷风移动, "SkillEnemyDataLJFYD"}, {TypeSkill::未命名技能, "SkillEnemyDataLLBD"},
    {TypeSkill::龙卷风群, "SkillEnemyDataLJFQ"},
};

}  // namespace

bool SkillManage::isType(int type) {
  // Where there is no SkillManage, None counts as the current kind, so isSkill is false there.
  return instance ? instance->m_typeSkill == type : type == TypeSkill::None;
}

bool SkillManage::isPausingEnemies() {
  // The kind is set before the skill exists, so the stored skill is tested for itself.
  return instance && instance->m_skillbase && instance->m_skillbase->m_isPauseEnemy;
}

bool SkillManage::UseSkill(int type, bool isPet, const std::shared_ptr<SkillConfig>& skill) {
  // Only this form asks whether the hero is free. Whoever names a caster has to judge that
  // himself.
  return PlayerControl::instance->lead.isFreeFor(Leader::Skill) && UseSkill(type, isPet, skill, *this);
}

bool SkillManage::UseSkill(int type, bool isPet, const std::shared_ptr<SkillConfig>& skill,
                           SkillCaster& caster) {
  if (isSkill()) return false;
  // Must come before initSkill, which reads the kind. Set afterwards, it would also overwrite the
  // None left by a skill that has already ended. None itself starts nothing and still gives true.
  m_typeSkill = type;
  return type == TypeSkill::None || initSkill(isPet, skill, caster);
}

// Does not ask whether a skill is running: a new kind replaces the stored skill, and None forgets
// it without ending it.
void SkillManage::SetState(int type, bool isPet, const std::shared_ptr<SkillConfig>& skill) {
  m_typeSkill = type;
  if (type == TypeSkill::None)
    m_skillbase = nullptr;
  else
    initSkill(isPet, skill, *this);
}

// A skill without length ends before this function returns.
bool SkillManage::initSkill(bool isPet, const std::shared_ptr<SkillConfig>& skill, SkillCaster& caster) {
  auto type = TypeSkill::Id(m_typeSkill);
  if (Ref<SkillBase> made = SkillBase::create(type, skill, caster, isPet)) {
    // Stored before it starts, because onEnd may clear m_skillbase during the next call. Storing
    // it afterwards would bring an ended skill back.
    m_skillbase = made;
    made->initSkill();
    return true;
  }
  Console::error("there is no skill {}", SkillBase::getStringName(type));
  // Otherwise isSkill would stay true and UseSkill would refuse all later skills.
  m_typeSkill = TypeSkill::None;
  return false;
}

void SkillManage::ClearSkill() {
  SkillBase::ClearSkill();
}

Ref<SkillEnemyData> SkillManage::getEnemyData(int type) const {
  auto data = std::ranges::find(kEnemyData, type, &EnemyData::type);
  if (data == std::end(kEnemyData)) return nullptr;
  // A record is searched for once and then kept. One that was not found stays null in the map, so
  // the next call searches again.
  Ref<SkillEnemyData>& found = m_enemyData[type];
  if (!found)
    if (Ref<Component> record = object().get(data->record))
      found = static_cast<SkillEnemyData*>(record.get());
  return found;
}

// --- the caster

Object& SkillManage::body() const {
  return *PlayerControl::instance->trans;
}

void SkillManage::turn(bool toLeft) {
  toLeft ? PlayerControl::instance->TurnLeft() : PlayerControl::instance->TurnRight();
}

void SkillManage::gatherStrength() {
  PlayerControl::instance->playerAction->SetState(ActionState::SkillBQ);
}

void SkillManage::perform(const SkillBase& skill) {
  PlayerControl& hero = *PlayerControl::instance;
  // The skill's animation is for the hero only. With a pet's skill the pet takes its own skill
  // state and the hero is made to stand, even when there is no pet at the moment.
  if (!skill.isPet()) return hero.playerAction->SetState(ActionState::Skill, skill.m_animationID);
  if (PetControl::instance) PetControl::instance->petAction->SetState(PetAction::State_Skill);
  hero.playerAction->force(ActionState::Stand);
}

void SkillManage::performPart(int index) {
  PlayerControl::instance->playerAction->SetStateSkillNext(ActionState::SkillNext, index);
}

void SkillManage::onBegin(SkillBase& skill) {
  PlayerControl& hero = *PlayerControl::instance;
  hero.lead.take(Leader::Skill, skill, SkillBase::ClearSkill);
  // A blow may have thrown him up, and some skills end where they have begun.
  if (hero.playerAction->IsHurtState()) hero.playerAction->SetState(ActionState::None);
  // onEnd resumes the enemies under the same condition, so m_isPauseEnemy must not change while
  // the skill runs.
  if (skill.m_isPauseEnemy && EnemyManager::instance) EnemyManager::instance->PauseAllEnemysBySkill(nullptr);
}

void SkillManage::onEnd(SkillBase& skill) {
  RunCaster::onEnd(skill);
  if (skill.isPet() && PetControl::instance)
    PetControl::instance->petAction->SetState(PetAction::State_Stand);
  if (skill.m_isPauseEnemy && EnemyManager::instance) EnemyManager::instance->ResumeAllEnemysBySkill(nullptr);
  // The skill is forgotten before the hero is given back, so whatever reacts to his new state
  // already finds that no skill runs.
  SetState(TypeSkill::None, false, nullptr);
  PlayerControl& hero = *PlayerControl::instance;
  bool hadHero = hero.lead.giveBack(Leader::Skill, skill);
  // If the skill no longer had the hero, whoever has him now keeps the action he is in. A pet's
  // skill does not reset him either.
  if (hadHero && !skill.isPet()) hero.playerAction->force(ActionState::None);
}

// --- its cameras

int SkillManage::flashLayers(bool showsCaster) const {
  return SkillHelper::getLayerSkillHideLayer(showsCaster);
}

// The end of the flash switches it on again.
void SkillManage::onFlash(bool showsCaster) {
  const auto& cameras = CameraFollow::instance->cam;
  // Only when the caster is to be hidden, and only if there is a second camera; the first stays
  // on.
  if (!showsCaster && cameras.size() > 1) cameras[1]->setEnabled(false);
}

// --- whom they fight

Ref<Component> SkillManage::opponentAt(const Object& touched) const {
  // The touched object may be a part of an enemy, so the search goes upwards. Anything else gives
  // null, and SkillCollider then ignores the touch.
  return touched.getAbove<EnemyBase>();
}

void SkillManage::hurt(Component& opponent, const Ref<SkillBase>& skill, Object& piece, bool isLastAttack) {
  // The cast holds because opponents come from opponentAt, which returns nothing but an EnemyBase.
  static_cast<EnemyBase&>(opponent).OnHurtSkill(skill->m_type, skill, piece, isLastAttack);
}

void SkillManage::hurtAround(const Ref<SkillBase>& skill, Object& piece, Vec3 point, float distance,
                             bool isLastAttack) {
  EnemyManager::instance->EnemySkillHurt(skill, piece, point, distance, isLastAttack);
}
