/*
 * Registers both times as fields that a template can set.
 */
#include "game/skills/SkillBaoQi.h"

#include "engine/scene/Class.h"

const Class SkillBaoQi::description =
    Class::of<SkillBaoQi>("SkillBaoQi").FIELDS(SkillBaoQi, duration, liftTime);
