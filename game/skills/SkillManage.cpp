#include "game/skills/SkillManage.h"

#include "engine/base/Console.h"
#include "engine/scene/Class.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/control/PlayerControl.h"
#include "game/pets/PetAction.h"
#include "game/pets/PetControl.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillEnemyData.h"

const Class SkillManage::description = Class::of<SkillManage>("SkillManage");

namespace {

struct EnemyData {
  int type;
  const char* record;
};
constexpr EnemyData kEnemyData[] = {
    {TypeSkill::激光炮, "SkillEnemyDataJGP"},       {TypeSkill::暴风雪, "SkillEnemyDataBFX"},
    {TypeSkill::大海无量, "SkillEnemyDataDHWL"},    {TypeSkill::星陨弹, "SkillEnemyDataXYD"},
    {TypeSkill::云气弹, "SkillEnemyDataYQD"},       {TypeSkill::火龙卷, "SkillEnemyDataHLJ"},
    {TypeSkill::飓风, "SkillEnemyDataJF"},          {TypeSkill::龙卷风, "SkillEnemyDataLJF"},
    {TypeSkill::箭雨, "SkillEnemyDataJY"},          {TypeSkill::毒弹, "SkillEnemyDataDD"},
    {TypeSkill::陨石天降, "SkillEnemyDataYSTJ"},    {TypeSkill::电光一闪, "SkillEnemyDataDGYS"},
    {TypeSkill::雷霆万钧, "SkillEnemyDataLTWJ"},    {TypeSkill::万剑诀, "SkillEnemyDataWJJ"},
    {TypeSkill::龙卷风移动, "SkillEnemyDataLJFYD"}, {TypeSkill::未命名技能, "SkillEnemyDataLLBD"},
    {TypeSkill::龙卷风群, "SkillEnemyDataLJFQ"},
};

}  // namespace

bool SkillManage::isType(int type) {
  return instance ? instance->m_typeSkill == type : type == TypeSkill::None;
}

bool SkillManage::isPausingEnemies() {
  return instance && instance->m_skillbase && instance->m_skillbase->m_isPauseEnemy;
}

bool SkillManage::UseSkill(int type, bool isPet, const std::shared_ptr<SkillConfig>& skill) {
  if (isSkill()) return false;
  m_typeSkill = type;
  return type == TypeSkill::None || initSkill(isPet, skill);
}

void SkillManage::SetState(int type, bool isPet, const std::shared_ptr<SkillConfig>& skill) {
  m_typeSkill = type;
  if (type == TypeSkill::None)
    m_skillbase = nullptr;
  else
    initSkill(isPet, skill);
}

// A skill without length ends before this function returns.
bool SkillManage::initSkill(bool isPet, const std::shared_ptr<SkillConfig>& skill) {
  auto type = TypeSkill::Id(m_typeSkill);
  Ref<SkillBase> made = SkillBase::create(type, skill, true, isPet, Callback<Ref<SkillBase>>(startAnimation));
  if (made) {
    made->initSkill();
    return true;
  }
  Console::error("there is no skill {}", SkillBase::getStringName(type));
  m_typeSkill = TypeSkill::None;
  return false;
}

void SkillManage::startAnimation(const Ref<SkillBase>& skill) {
  PlayerAction& hero = *PlayerControl::instance->playerAction;
  if (!skill->m_isPet) return hero.SetState(ActionState::Skill, skill->m_animationID);
  if (PetControl::instance) PetControl::instance->petAction->SetState(PetAction::State_Skill);
  PlayerControl::instance->stateFrameProtect = false;  // he stops even if he has begun to run in this frame
  hero.SetState(ActionState::Stand);
}

void SkillManage::ClearSkill() {
  SkillBase::ClearSkill();
}

Ref<SkillEnemyData> SkillManage::getEnemyData(int type) const {
  auto data = std::ranges::find(kEnemyData, type, &EnemyData::type);
  if (data == std::end(kEnemyData)) return nullptr;
  Ref<SkillEnemyData>& found = m_enemyData[type];
  if (!found)
    if (Ref<Component> record = object().get(data->record))
      found = static_cast<SkillEnemyData*>(record.get());
  return found;
}
