#include "tools/fuzz/LevelDataFuzz.h"

#include <random>

#include "engine/storage/Resources.h"
#include "tests/support/EngineTest.h"

namespace {

struct LevelDataFuzzTest : EngineTest {
  LevelDataFuzzTest() { Resources::addFolder(Resources::builtFolder()); }
  ~LevelDataFuzzTest() override { Resources::forgetFolders(); }
};

// A search of the fuzzer takes hours. This test runs the same checks for a moment, so that they keep working.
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
