#include "game/skills/SkillHelper.h"

#include "core/toolkit/CommonTools.h"
#include "engine/base/Random.h"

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

std::vector<int> SkillHelper::RandomRange(int min, int max) {
  return CommonTools::RandomRange(min, max - 1);
}
float SkillHelper::RandomRange() {
  return Random::range(0.9f, 1.1f);
}
float SkillHelper::RandomRangeMax() {
  return Random::range(0.75f, 1.25f);
}
