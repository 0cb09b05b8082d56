/*
 * Keeps its object alive across scenes and, in its first frame, hands the menus a new game
 * interface through `WQUIInterface::instance`, which must exist by then.
 */
#include "game/run/control/ProjectControl.h"

#include "core/log/OstrunLog.h"
#include "engine/scene/Class.h"
#include "game/run/control/SarvelUIGameInterface.h"
#include "ui/flow/doors/WQUIInterface.h"

const Class ProjectControl::description = Class::of<ProjectControl>("ProjectControl");

void ProjectControl::onCreated() {
  object().keepAcrossScenes();
}

void ProjectControl::onFirstFrame() {
  OstrunLog::Log("ProjectCtrl Start.");
  WQUIInterface::instance->SetUIInterface(std::make_shared<SarvelUIGameInterface>());
}
