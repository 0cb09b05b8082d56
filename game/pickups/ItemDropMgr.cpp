/*
 * Draws a number and compares it with the percentage set by `LevelInit`.
 */
#include "game/pickups/ItemDropMgr.h"

#include "engine/base/Random.h"

bool ItemDropMgr::IsDropBox() {
  return Random::range(0, 100) < *boxDropRate;
}
