#include "game/skills/SkillHelper.h"

#include "core/toolkit/CommonTools.h"
#include "engine/base/Random.h"
#include "game/skills/ISkill.h"

const Record SkillEnemyDataFSM::description =
    Record::of<SkillEnemyDataFSM>("SkillEnemyDataFSM")
        .field("m_maxHeight", &SkillEnemyDataFSM::m_maxHeight)
        .field("m_distance", &SkillEnemyDataFSM::m_distance)
        .field("m_accelerate", &SkillEnemyDataFSM::m_accelerate)
        .field("m_gravity", &SkillEnemyDataFSM::m_gravity);

bool SkillHelper::isLeft(const Object& fighter) {
  return fighter.localScale().z < 0;
}

void SkillHelper::setLeft(Object& fighter, bool isLeft) {
  Vec3 scale = fighter.localScale();
  if (SkillHelper::isLeft(fighter) != isLeft) fighter.setLocalScale({scale.x, scale.y, -scale.z});
}

void SkillHelper::LookAtVector3(Object& fighter, Vec3 point) {
  setLeft(fighter, point.z < fighter.position().z);
}

bool SkillHelper::isLeftByVec3(const Object& fighter, Vec3 point) {
  return point.z >= fighter.position().z;
}

void SkillHelper::setSkillType(ISkill& enemy, int type) {
  enemy.IType(type);
}

void SkillHelper::updateSkill(ISkill& enemy) {
  if (enemy.IType() == ISkill::kNoSkill) return;
  enemy.ISetLock(true);
  enemy.ILostBlood();
  enemy.ChangeSkillState();
  enemy.ISetLock(false);
}

std::vector<int> SkillHelper::RandomRange(int min, int max) {
  return CommonTools::RandomRange(min, max - 1);
}
float SkillHelper::RandomRange() {
  return Random::range(0.9f, 1.1f);
}
float SkillHelper::RandomRangeMax() {
  return Random::range(0.75f, 1.25f);
}
