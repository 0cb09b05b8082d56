/*
 * Gives the defaults of a caster without screen effects: no shake, no colour flash, and pieces
 * without a parent. `SkillBase` checks for a missing effect itself, so a subclass overrides only
 * what it has.
 */
#include "game/skills/SkillCaster.h"

#include "engine/scene/Class.h"
#include "engine/scene/Project.h"
#include "game/hero/camera/CameraColorEffect.h"
#include "game/hero/camera/ShakeEffect.h"
#include "game/skills/SkillHelper.h"

const Class SkillCaster::description = Class::of<SkillCaster>("SkillCaster");

void SkillCaster::turn(bool toLeft) {
  SkillHelper::setLeft(body(), toLeft);
}

Ref<ShakeEffect> SkillCaster::shakeEffect() const {
  return nullptr;
}
Ref<CameraColorEffect> SkillCaster::colorEffect() const {
  return nullptr;
}
Ref<Object> SkillCaster::parentOfPieces() const {
  return nullptr;
}

int SkillCaster::flashLayers(bool showsCaster) const {
  return int(Project::layerMask(showsCaster ? "Skill Player" : "Skill"));
}
