// Makes the models of the hero, of his opponent in a duel, and of their pets. Roles and pets are numbers from 0 on.
#pragma once

#include "engine/base/Ref.h"

class Object;

namespace FighterModels {

// Ready for a fight, with all but its gear. When a role has no model, the first one takes its place and the player is told.
Ref<Object> makeRole(int& role, const Ref<Object>& parent);
Ref<Object> makePet(int pet, const Ref<Object>& parent);  // none when there is no such pet

}  // namespace FighterModels
