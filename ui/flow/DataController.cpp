#include "ui/flow/DataController.h"

#include "core/log/OstrunLog.h"
#include "engine/device/Platform.h"
#include "engine/scene/Class.h"
#include "engine/storage/Resources.h"

const Class DataController::description = Class::of<DataController>("DataController");

void DataController::onCreated() {
  instance = this;
  object().keepAcrossScenes();
}

void DataController::initGameData() {}

void DataController::GCCollect() {
  OstrunLog::Log("DO GC Collect");
  Resources::releaseUnused();
}

bool DataController::Is_IOS() {
  return platform.system == Platform::System::Ios;
}
