/*
 * Registers the count that `makeReady` reads from a skill's template.
 */
#include "game/skills/SkillCache.h"

#include "engine/scene/Class.h"

const Class SkillCache::description =
    Class::of<SkillCache>("SkillCache").field("number", &SkillCache::number);
