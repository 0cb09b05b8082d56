/*
 * Keeps a mark for each step in the preferences, under one manager that outlives scenes; sending a
 * step only logs an error.
 */
#include "services/server/StepLoggerManager.h"

#include "core/log/Log.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"
#include "engine/storage/Preferences.h"

const Class StepLoggerManager::description =
    Class::of<StepLoggerManager>("StepLoggerManager")
        .FIELDS(StepLoggerManager, version, appId, channelId, imei, printSendData);

StepLoggerManager& StepLoggerManager::Instance() {
  // A manager already in the scene is preferred to a new one, so the field values set on it stay
  // in use.
  if (!_instance) _instance = Scene::get<StepLoggerManager>().get();
  return _instance ? *_instance : Object::create("StepLoggerManager").add<StepLoggerManager>();
}

void StepLoggerManager::onCreated() {
  _instance = this;
  object().keepAcrossScenes();
}

std::string StepLoggerManager::keyOf(int step) const {
  return fmt::format("Step_Logger_{}{}", step, version);
}

void StepLoggerManager::SendStep(int) {
  Log::e("StepLoggerManager的调用游戏可以取消了，2017年7月18日10:35:11");
}

void StepLoggerManager::SaveStepSaved(int step) {
  Preferences::setInt(keyOf(step), 1);
  Preferences::commit();
}

bool StepLoggerManager::IsStepSend(int step) const {
  // A step without a mark reads as 0, which means not sent.
  return Preferences::getInt(keyOf(step), 0) == 1;
}
