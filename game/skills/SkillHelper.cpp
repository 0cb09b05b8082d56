/*
 * Reads and sets a fighter's facing through the sign of its z scale, and turns objects about a
 * point. Pooling and enemy reactions are passed on to PoorManage, PoorHelper and SkillReactions.
 * Nothing is remembered here between calls.
 */
#include "game/skills/SkillHelper.h"

#include "core/toolkit/CommonTools.h"
#include "engine/base/Random.h"
#include "engine/scene/Project.h"
#include "game/skills/PoorHelper.h"
#include "game/skills/PoorManage.h"
#include "game/skills/reactions/SkillReactions.h"

bool SkillHelper::isLeft(const Object& fighter) {
  return fighter.localScale().z < 0;
}

void SkillHelper::setLeft(Object& fighter, bool isLeft) {
  Vec3 scale = fighter.localScale();
  // Flips the sign only when the side changes, so the size stays and repeated calls change
  // nothing: 1.2 becomes -1.2 and remains so.
  if (SkillHelper::isLeft(fighter) != isLeft) fighter.setLocalScale({scale.x, scale.y, -scale.z});
}

void SkillHelper::LookAtVector3(Object& fighter, Vec3 point) {
  setLeft(fighter, point.z < fighter.position().z);
}

bool SkillHelper::isLeftByVec3(const Object& fighter, Vec3 point) {
  // Compares places, not facing: a fighter at z 2 and a point at z 5 give true, and so does equal
  // z.
  return point.z >= fighter.position().z;
}

void SkillHelper::turnAround(Object& object, Vec3 centre, Vec3 axis, float degrees) {
  object.setPosition(rotateAround(object.position(), centre, axis, degrees));
  object.setRotation(Quat::fromAxis(axis, degrees) * object.rotation());
}

Ref<Object> SkillHelper::InstanceObject(std::string_view path) {
  return PoorManage::instance().InstanceObject(path);
}

// Without a PoorHelper the object is destroyed at once, whatever the delay, and the callback
// follows in the same call. For a null object the callback is not called.
void SkillHelper::DestroyObjectDelay(const Ref<Object>& object, float delay, const Callback<>& callback) {
  if (!object) return;
  if (Ref<PoorHelper> helper = object->get<PoorHelper>()) return helper->DestroyDelay(delay, callback);
  object->destroy();
  callback();
}

void SkillHelper::setSkillType(ISkill& enemy, int type) {
  SkillReactions::begin(enemy, type);
}
void SkillHelper::updateSkill(ISkill& enemy) {
  SkillReactions::step(enemy);
}

int SkillHelper::getLayerSkillHideLayer(bool isLayerPlayerPet) {
  return int(Project::layerMask(isLayerPlayerPet ? "Skill Enemy Player Pet" : "Skill Enemy"));
}

RecycledList<int> SkillHelper::RandomRange(int min, int max) {
  // The upper end is left out here but counted there, so 0 and 3 are passed on as 0 and 2.
  return CommonTools::RandomRange(min, max - 1);
}
float SkillHelper::RandomRange() {
  return Random::range(0.9f, 1.1f);
}
float SkillHelper::RandomRangeMax() {
  return Random::range(0.75f, 1.25f);
}
