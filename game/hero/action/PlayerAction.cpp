#include "game/hero/action/PlayerAction.h"

#include "engine/base/EnumNames.h"
#include "engine/scene/Class.h"

const Names& names(ActionState) {
  static const Names table = namesOf<ActionState, 0, 28>();
  return table;
}

const Class PlayerAction::description = Class::of<PlayerAction>("PlayerAction");
