/*
 * Fills the disk for the length of the inner block and checks that the object CannotSave is active
 * after a failed commit. Once there is room again, it has to vanish within 1.1 seconds.
 */
#include "engine/storage/Preferences.h"
#include "tests/support/DataFolder.h"
#include "tests/support/FullDisk.h"
#include "tests/support/PanelTest.h"

namespace {

struct StorageWarningTest : PanelTest {
  DataFolder player;
  bool isShown() {
    step();
    return UIManager::instance->object().find("CannotSave")->isActive();
  }
};

TEST_F(StorageWarningTest, SaysSoWhileNothingCanBeSaved) {
  Preferences::open();
  EXPECT_FALSE(isShown());
  {
    FullDisk disk;
    Preferences::setInt("gold", 1);
    Preferences::commit();
    EXPECT_TRUE(isShown());
  }
  stepFor(1.1f);
  EXPECT_FALSE(isShown());
}

}  // namespace
