#include "ui/hud/run/GameRunSkillUI.h"

#include "engine/scene/Class.h"

// Registers the component's class description under the name GameRunSkillUI.
const Class GameRunSkillUI::description = Class::of<GameRunSkillUI>("GameRunSkillUI");
