/*
 * Checks that console messages go to game.log in the player's folder while the log is open, with
 * only warnings reaching the terminal. Closing it brings information back to the terminal.
 */
#include "engine/storage/LogFile.h"

#include "engine/base/Console.h"
#include "engine/storage/Files.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"
#include "tests/support/FullDisk.h"

namespace {

using testing::EndsWith;
using testing::HasSubstr;

struct LogFileTest : EngineTest {
  DataFolder player;
  // The member "player" is built before this and destroyed after the log is closed, so the log's
  // folder outlasts it.
  LogFileTest() { LogFile::open(); }
  ~LogFileTest() override { LogFile::close(); }

  static std::string kept(const char* file = "game.log") { return Files::read(file).value_or(""); }
};

TEST_F(LogFileTest, TheTerminalShowsOnlyWhatGoesWrong) {
  testing::internal::CaptureStderr();
  Console::information("all is well");
  Console::warning("a sound is missing");
  LogFile::close();
  Console::information("after the game");
  EXPECT_EQ(testing::internal::GetCapturedStderr(), "warning: a sound is missing\nafter the game\n");
  EXPECT_THAT(kept(), EndsWith("all is well\nwarning: a sound is missing\n"));
}

TEST_F(LogFileTest, AGameWithoutOneLeavesTheTerminalAsItIs) {
  LogFile::close();
  Console::printFrom(Console::Kind::Warning);
  // Closing with no log open must not undo the level chosen just before.
  LogFile::close();
  testing::internal::CaptureStderr();
  Console::information("all is well");
  EXPECT_EQ(testing::internal::GetCapturedStderr(), "");
  Console::printFrom(Console::Kind::Information);
}

TEST_F(LogFileTest, KeepsTheLastMegabytes) {
  constexpr std::size_t kMegabyte = 1 << 20;
  // About 4 MB in total, more than two files of 1 MB can hold, so the oldest lines have to go.
  for (int i = 0; i < 40; ++i) Console::information("{} {}", i, std::string(100'000, '.'));
  EXPECT_THAT(kept(), HasSubstr("\n39 ."));
  EXPECT_LE(kept().size(), kMegabyte);
  EXPECT_LE(kept("game-before.log").size(), kMegabyte);
  EXPECT_EQ(Files::list("").size(), 2u);
}

TEST_F(LogFileTest, AFullDiskCostsLinesOnly) {
  {
    FullDisk disk;
    Console::information("lost");
  }
  Console::information("kept");
  EXPECT_THAT(kept(), EndsWith("\nkept\n"));
}

}  // namespace
