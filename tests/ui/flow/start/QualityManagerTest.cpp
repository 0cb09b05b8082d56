/*
 * Runs the quality choice for pairs of memory and screen width and reads the level and the low
 * flag it leaves behind. Both inputs are global, so the fixture puts them back.
 */
#include "ui/flow/start/QualityManager.h"

#include "engine/device/Platform.h"
#include "engine/render/Screen.h"
#include "tests/support/EngineTest.h"

namespace {

struct QualityManagerTest : EngineTest {
  ~QualityManagerTest() override { platform = before, Screen::pixels = screen; }
  Platform before = platform;
  Vec2 screen = Screen::pixels;
};

TEST_F(QualityManagerTest, WeakDevicesGetLess) {
  // Known memory decides alone: 599 is low, while 600 gives level 2 even at a width of 480. At -1
  // the width decides, with 499 still low.
  constexpr struct {
    int memory, width, level;
    bool isLow;
  } kCases[] = {
      {512, 1280, 0, true}, {599, 1280, 0, true}, {600, 480, 2, false}, {-1, 480, 1, true},
      {-1, 499, 1, true},   {-1, 720, 2, false},  {-1, 1000, 2, false}, {-1, 1080, 3, false},
  };
  for (const auto& one : kCases) {
    platform.memory = one.memory;
    Screen::pixels.x = float(one.width);
    Object::create("Quality").add<QualityManager>();
    step();
    EXPECT_EQ(platform.qualityLevel, one.level) << one.memory << " MB, " << one.width;
    EXPECT_EQ(*QualityManager::isLow, one.isLow) << one.memory << " MB, " << one.width;
  }
}

}  // namespace
