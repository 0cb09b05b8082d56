/*
 * Builds the states' name table once, from None (0) to PKWin (28).
 */
#include "game/hero/action/ActionState.h"

#include "engine/base/EnumNames.h"

const Names& names(ActionState) {
  static const Names table = namesOf<ActionState, 0, 28>();
  return table;
}
