/*
 * Marks a step as sent in Preferences under a key that depends on step and version, so that step 3
 * counts as unsent once the version changes.
 */
#include "services/server/StepLoggerManager.h"

#include "engine/storage/Preferences.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"

namespace {

TEST_F(EngineTest, StepsAreMarkedForEachVersion) {
  DataFolder player;
  Preferences::open();
  StepLoggerManager& steps = StepLoggerManager::Instance();
  EXPECT_EQ(&steps, &StepLoggerManager::Instance());
  steps.SaveStepSaved(3);
  EXPECT_EQ(Preferences::getInt("Step_Logger_30", 0), 1);
  EXPECT_TRUE(steps.IsStepSend(3));
  steps.version = 2;
  EXPECT_FALSE(steps.IsStepSend(3));
}

}  // namespace
