#include "game/skills/SkillBase.h"

#include "engine/scene/Class.h"

const Class SkillBase::description = Class::of<SkillBase>("SkillBase");
