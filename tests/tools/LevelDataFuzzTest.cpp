#include "tools/fuzz/LevelDataFuzz.h"

#include <random>

#include "engine/storage/Resources.h"
#include "tests/support/EngineTest.h"

namespace {

struct LevelDataFuzzTest : EngineTest {
  LevelDataFuzzTest() { Resources::addFolder(Resources::builtFolder()); }
  ~LevelDataFuzzTest() override { Resources::forgetFolders(); }
};

// The fuzzer itself takes hours. This is its first moment, and keeps it alive.
TEST_F(LevelDataFuzzTest, RoadsWithAFewChangedBytes) {
  const std::string road = *Resources::bytes("Segments/Road_1_1");
  std::mt19937 chance;
  for (int round = 0; round < 1000; ++round) {
    std::string damaged = road;
    for (int i = 0; i <= round % 3; ++i) damaged[chance() % damaged.size()] = char(chance());
    EXPECT_NO_THROW(tryLevelData(damaged)) << "round " << round;
  }
}

}  // namespace
