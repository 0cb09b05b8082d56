/*
 * Chooses by skill type how an enemy reacts and drives that reaction frame by frame. `begin`
 * stores the type and enters state 0 of its table, and `step` then runs whichever state `m_state`
 * names. Types without a table or without a record lose health in one step instead.
 */
#include "game/skills/reactions/SkillReactions.h"

#include "game/skills/ISkill.h"
#include "game/skills/SkillEnemyData.h"
#include "game/skills/SkillManage.h"

namespace {

SkillReactions::States statesOf(int type) {
  switch (type) {
    case TypeSkill::火龙卷:
    case TypeSkill::龙卷风群:
      return SkillReactions::whirl();
    case TypeSkill::飓风:
      return SkillReactions::hurricane();
    case TypeSkill::龙卷风:
      return SkillReactions::tornado();
    case TypeSkill::雷霆万钧:
      return SkillReactions::thunder();
    default:
      return {};
  }
}

bool throwsEnemies(int type) {
  switch (type) {
    case TypeSkill::激光炮:
    case TypeSkill::大海无量:
    case TypeSkill::星陨弹:
    case TypeSkill::岩球弹:
    case TypeSkill::毒弹:
    case TypeSkill::陨石天降:
    case TypeSkill::电光一闪:
    case TypeSkill::龙卷风移动:
    case TypeSkill::未命名技能:
      return true;
    default:
      return false;
  }
}

}  // namespace

// Without a record of its kind, a reaction is a loss of health.
void SkillReactions::begin(ISkill& enemy, int type) {
  // Compared before the type is overwritten. A second skill of the same type keeps the flag, so
  // the enemy is handed over and not picked up anew.
  if (type != enemy.IType()) enemy.IDataSelf().m_isCarried = false;
  enemy.IType(type);
  enemy.IDataSelf().m_FDurationTime = 0;
  if (statesOf(type).count > 0 && SkillManage::instance && SkillManage::instance->getEnemyData(type))
    enter(enemy, 0);
}

void SkillReactions::enter(ISkill& enemy, int state) {
  // Set before `begin` runs, because a `begin` may itself enter another state, and that later
  // state has to stand.
  enemy.IDataSelf().m_state = state;
  if (auto begin = statesOf(enemy.IType()).first[state].begin) begin(enemy);
}

void SkillReactions::step(ISkill& enemy) {
  int type = enemy.IType();
  if (type == ISkill::kNoSkill) return;
  Ref<SkillEnemyData> data = SkillManage::instance ? SkillManage::instance->getEnemyData(type) : nullptr;
  if (States states = statesOf(type); states.count > 0 && data)
    return states.first[enemy.IDataSelf().m_state].step(enemy);

  enemy.ISetLock(true);
  // If the record is not of the FSM kind the cast gives null, and the enemy loses health without
  // being thrown.
  auto* flight = throwsEnemies(type) ? dynamic_cast<const SkillEnemyDataFSM*>(data.get()) : nullptr;
  flight ? enemy.ILostBloodFly(*flight) : enemy.ILostBlood();
  enemy.ChangeSkillState();
  enemy.ISetLock(false);
}
