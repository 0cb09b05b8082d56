/*
 * Answers that no group has a box; starting a run changes nothing.
 */
#include "game/run/control/ItemDropMgr.h"

#include "engine/scene/Class.h"

const Class ItemDropMgr::description = Class::of<ItemDropMgr>("ItemDropMgr");

void ItemDropMgr::LevelInit() {}
bool ItemDropMgr::IsDropBox() {
  return false;
}
