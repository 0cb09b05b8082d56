/*
 * Asks the game's function again at each overlay call and draws what it returns, if anything.
 */
#include "core/debug/DebugLog.h"

#include "engine/debug/Overlay.h"
#include "engine/scene/Class.h"

const Class DebugLog::description = Class::of<DebugLog>("DebugLog");

void DebugLog::onOverlay() {
  if (!obstacleName) return;
  if (auto name = obstacleName()) Overlay::label({0, 0, 800, 100}, *name, {.fontSize = 35});
}
