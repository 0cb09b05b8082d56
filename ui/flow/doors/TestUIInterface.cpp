#include "ui/flow/doors/TestUIInterface.h"

#include "core/data/DynamicData.h"
#include "core/log/OstrunLog.h"
#include "engine/scene/Scene.h"

void TestUIInterface::needsGame(std::source_location asked) {
  throw std::logic_error(fmt::format("no game has started that could answer {}", asked.function_name()));
}

// Succeeds for whatever skill is asked and writes 20 to `duration`, which the caller need not have
// set before.
bool TestUIInterface::UseSkill(int, int, float& duration) {
  duration = 20;
  return true;
}

bool TestUIInterface::UseProp(FishRewardType, float& duration) {
  duration = 10;
  return true;
}

void TestUIInterface::UseBufferProp() {
  OstrunLog::Error("Use default bufferprop");
}

void TestUIInterface::overCg() {
  // Without a `Control` object in the scene there is nobody to tell, and the call does nothing.
  if (Ref<Object> control = Scene::find("Control")) control->send("OverCG");
}

void TestUIInterface::PlayChoiceAnima(int) {
  OstrunLog::Log(" call local PlayChoiceAnima");
}

void TestUIInterface::PlayRoleChoiceAnima(int) {
  OstrunLog::Log(" call local PlayRoleChoiceAnima");
}

int TestUIInterface::getDistance() {
  // The cast drops any fraction, so 12.9 would read as 12.
  return int(DynamicData::RunDistance);
}

int TestUIInterface::getPlayerScore() {
  return int(DynamicData::RunScore);
}
