#include "game/skills/SkillManage.h"

#include "engine/scene/Class.h"

const Class SkillManage::description = Class::of<SkillManage>("SkillManage");
