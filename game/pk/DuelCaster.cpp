#include "game/pk/DuelCaster.h"

#include "engine/scene/Class.h"
#include "engine/scene/Project.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/pets/PetAction.h"
#include "game/pets/PetControl.h"
#include "game/pk/Duel.h"
#include "game/pk/Fighter.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillManage.h"

const Class DuelCaster::description = Class::of<DuelCaster, RunCaster>("DuelCaster");

void DuelCaster::onCreated() {
  m_fighter = object().get<Fighter>();
}

Object& DuelCaster::body() const {
  return m_fighter->object();
}
// Not to the middle of the screen: a cornered opponent may stand between him and its edge.
void DuelCaster::turn(bool) {
  m_fighter->faceOther();
}
void DuelCaster::gatherStrength() {
  m_fighter->SetState(ActionState::SkillBQ);
}
void DuelCaster::performPart(int index) {
  m_fighter->SetState(ActionState::SkillNext, index);
}

void DuelCaster::perform(const SkillBase& skill) {
  if (!skill.isPet()) return m_fighter->SetState(ActionState::Skill, skill.m_animationID);
  if (m_fighter->pet) m_fighter->pet->petAction->SetState(PetAction::State_Skill);
}

// --- the course of a skill

void DuelCaster::onBegin(SkillBase& skill) {
  m_start = m_fighter->place();
  m_fighter->isPKSkilling = !skill.isPet();
}

void DuelCaster::onEnd(SkillBase& skill) {
  RunCaster::onEnd(skill);
  SkillManage::instance->SetState(TypeSkill::None, false, nullptr);
  if (skill.isPet()) {
    if (m_fighter->pet) m_fighter->pet->petAction->SetState(PetAction::State_Stand);
    return;
  }
  m_fighter->isPKSkilling = false;
  if (skill.resetStartPos) m_fighter->setPlace(m_start);
  m_fighter->endSkill();
}

// --- the place

void DuelCaster::setCameraEnabled(bool isEnabled) {
  RunCaster::setCameraEnabled(isEnabled);
  isEnabled ? CameraFollow::instance->ShowAudienceCamera() : CameraFollow::instance->HideAudienceCamera();
}

// Both fighters stay in the picture. Only what stands behind them gives way to the colour.
int DuelCaster::flashLayers(bool) const {
  return int(Project::layerMask("Player Enemy Pet Skill"));
}

// --- whom he fights

// Pets and bullets belong to a fighter, too, but a skill that meets them has not met him.
Ref<Component> DuelCaster::opponentAt(const Object& touched) const {
  Ref<Fighter> met = touched.get<Fighter>();
  return met && met != m_fighter ? Ref<Component>(*met) : nullptr;
}

void DuelCaster::hurt(Component& opponent, const Ref<SkillBase>& skill, Object&, bool) {
  static_cast<Fighter&>(opponent).takeSkill(*skill, hurtValue);
}

void DuelCaster::hurtAround(const Ref<SkillBase>& skill, Object&, Vec3 point, float distance, bool) {
  Fighter& foe = m_fighter->other();
  if (std::abs(foe.place() - point.z) <= distance) foe.takeSkill(*skill, hurtValue);
}
