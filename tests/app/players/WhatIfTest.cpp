/*
 * Checks that functions handed to WhatIf::play run in copies of the game's process. Their strings
 * come back in the order given, while what they do to preferences, files and read positions stays
 * with the copies. The tests prepare state in the game, play one or more ways, and then compare
 * the answers and the state left behind. Others cover failures, signals and the death of the game.
 */
#include "app/players/WhatIf.h"

#include <fcntl.h>
#include <poll.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>

#include "engine/storage/Files.h"
#include "engine/storage/Preferences.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::ThrowsMessage;

struct WhatIfTest : EngineTest {
  DataFolder player;
  WhatIfTest() { Preferences::open(); }
  ~WhatIfTest() override { Preferences::close(); }
};

// Reads back what it wrote, so the answer shows both what it found and what it changed: 100 coins
// and "earned, " give "90 are left, earned, spent" for 10.
std::string spend(int coins) {
  Preferences::setInt("coins", Preferences::getInt("coins") - coins);
  Preferences::commit();
  Files::append("log", "spent");
  return fmt::format("{} are left, {}", Preferences::getInt("coins"), *Files::read("log"));
}

TEST_F(WhatIfTest, NothingOfItReachesTheGame) {
  Preferences::setInt("coins", 100);
  Preferences::commit();
  Files::append("log", "earned, ");
  EXPECT_THAT(WhatIf::play({[] { return spend(10); }, [] { return spend(20); }}),
              ElementsAre("90 are left, earned, spent", "80 are left, earned, spent"));
  EXPECT_EQ(*Files::read("log"), "earned, ");
  // Set without a commit, this still has to be there after opening again, beside the 100 coins
  // that the copies' commits must not touch.
  Preferences::setInt("diamonds", 1);
  Preferences::open();
  EXPECT_EQ(Preferences::getInt("coins"), 100);
  EXPECT_EQ(Preferences::getInt("diamonds"), 1);
}

TEST_F(WhatIfTest, EachCopyReadsAnOpenFileFromWhereItWas) {
  Files::write("letters", "abcdef");
  int file = open((Files::folder() / "letters").c_str(), O_RDONLY);
  auto readTwo = [file] {
    std::string letters(2, ' ');
    return letters.substr(0, read(file, letters.data(), letters.size()));
  };
  EXPECT_EQ(readTwo(), "ab");
  // After a plain fork the position in an open file is shared: one copy could read "cd", the next
  // "ef", and the game nothing more.
  EXPECT_THAT(WhatIf::play({readTwo, readTwo}), ElementsAre("cd", "cd"));
  EXPECT_EQ(readTwo(), "cd");
  close(file);
}

TEST_F(WhatIfTest, TellsWhatGoesWrongThere) {
  auto throws = []() -> std::string { throw std::runtime_error("no way"); };
  auto crashes = [] { return std::to_string(raise(SIGSEGV)); };
  auto ends = []() -> std::string { std::_Exit(1); };  // as a sanitizer does
  // More than a Linux pipe holds by default, so an answer sent through one has to be read while it
  // is still being written.
  auto goesWell = [] { return std::string(100'000, '.'); };
  EXPECT_THAT([&] { WhatIf::play({throws, goesWell}); }, ThrowsMessage<std::runtime_error>("no way"));
  for (const WhatIf::Way& way : {WhatIf::Way(crashes), WhatIf::Way(ends)})
    EXPECT_THAT(
        [&] {
          WhatIf::play({goesWell, way});
        },
        ThrowsMessage<std::runtime_error>(HasSubstr("crashes")));
}

TEST_F(WhatIfTest, ASignalCutsNothingOff) {
  using Reaction = struct sigaction;
  Reaction noted{}, before{};
  // Without SA_RESTART even a handler that does nothing makes a blocked call return early with
  // EINTR.
  noted.sa_handler = [](int) {};
  sigaction(SIGTERM, &noted, &before);
  // The number is taken in the game, since getpid inside the copy would name the copy.
  auto asksToEnd = [game = getpid()] {
    usleep(100'000);  // until the game listens
    kill(game, SIGTERM);
    usleep(100'000);
    return std::string("all of it");
  };
  EXPECT_THAT(WhatIf::play({asksToEnd}), ElementsAre("all of it"));
  sigaction(SIGTERM, &before, nullptr);
}

TEST_F(WhatIfTest, EndsWithTheGameWhenThatIsKilled) {
  int life[2];  // can be read to its end when nobody is left who may write
  ASSERT_EQ(pipe(life), 0);
  // The game is a child here, so that it can be killed without ending the test.
  pid_t game = fork();
  if (game == 0) {
    WhatIf::play({[&] {
      char begun = 1;
      return std::to_string(write(life[1], &begun, 1) + sleep(20));
    }});
    _exit(0);
  }
  // The test's own writing end would keep the pipe open forever.
  close(life[1]);
  char begun = 0;
  EXPECT_EQ(read(life[0], &begun, 1), 1);
  kill(game, SIGKILL);
  waitpid(game, nullptr, 0);
  pollfd end{life[0], POLLIN, 0};
  // The hang-up counts as an event, so 1 means the copy has died long before its sleep of 20
  // seconds is over; 0 would be a timeout.
  EXPECT_EQ(poll(&end, 1, 5000), 1);
  close(life[0]);
}

}  // namespace
