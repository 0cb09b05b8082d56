/*
 * Shows the skill's effect on the first update of a cast and has it destroyed after m_lifeTime1
 * seconds.
 */
#include "game/skills/kinds/SingleEffect.h"

#include "engine/scene/Class.h"
#include "game/skills/SkillHelper.h"

const Class SingleEffect::description =
    Class::of<SingleEffect, SkillBase>("SingleEffect").field("m_lifeTime1", &SingleEffect::m_lifeTime1);

void SingleEffect::UpdateSkill() {
  if (!std::exchange(m_isTime0, true)) SkillHelper::DestroyObjectDelay(showEffect(), m_lifeTime1);
}
