#include "engine/storage/Preferences.h"

#include <poll.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>

#include "engine/Engine.h"
#include "engine/base/Numbers.h"
#include "engine/storage/Files.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"
#include "tests/support/FullDisk.h"

namespace {

bool readable(int pipe) {
  pollfd asked{pipe, POLLIN, 0};
  return poll(&asked, 1, 0) > 0;
}

struct PreferencesTest : EngineTest {
  DataFolder player;
  PreferencesTest() { Preferences::open(); }
  ~PreferencesTest() override { Preferences::close(); }

  // Runs `play` in a process of its own that ends by being killed.
  template <class Play>
  void inKilledProcess(Play play, int killedAfterMicroseconds = 0) {
    Preferences::close();
    pid_t child = fork();
    if (child == 0) {
      Preferences::open();
      play();
      raise(SIGKILL);
    }
    if (killedAfterMicroseconds) {
      usleep(killedAfterMicroseconds);
      kill(child, SIGKILL);
    }
    int status = 0;
    waitpid(child, &status, 0);
    ASSERT_TRUE(WIFSIGNALED(status) && WTERMSIG(status) == SIGKILL);
    Preferences::open();
  }
};

TEST_F(PreferencesTest, ReadsBackWhatWasWrittenOfEachKind) {
  const std::string text("\0 灯笼", 8);
  Preferences::setText("text", text);
  Preferences::setText("empty", "");
  Preferences::setInt("int", -7);
  Preferences::setFloat("float", 0.1f);
  Preferences::setFloat("whole", 3);
  Preferences::setInt("gone", 1);
  step();
  Preferences::remove("gone");
  Preferences::open();

  EXPECT_EQ(Preferences::getText("text"), text);
  EXPECT_EQ(Preferences::getText("empty", "default"), "");
  EXPECT_EQ(Preferences::getInt("int"), -7);
  EXPECT_EQ(Preferences::getFloat("float"), 0.1f);
  EXPECT_EQ(Preferences::getFloat("whole"), 3);
  EXPECT_FALSE(Preferences::has("gone"));
  EXPECT_EQ(Preferences::getInt("text", 5), 5) << "of another kind";
  EXPECT_EQ(Preferences::getText("gone", "default"), "default");

  Preferences::removeAll();
  Preferences::setInt("int", 1);
  Preferences::open();
  EXPECT_EQ(Preferences::getInt("int"), 1);
  EXPECT_FALSE(Preferences::has("text"));
}

TEST_F(PreferencesTest, KilledBetweenTwoWritesKeepsTheFrameBefore) {
  inKilledProcess([] {
    Preferences::setInt("gold", 100);
    Preferences::setInt("grants", 1);
    step();
    Preferences::setInt("gold", 200);
  });
  EXPECT_EQ(Preferences::getInt("gold"), 100);
  EXPECT_EQ(Preferences::getInt("grants"), 1);
}

TEST_F(PreferencesTest, KilledAtAnyMomentHasWholeFramesOnly) {
  int pipes[2];
  ASSERT_EQ(pipe(pipes), 0);
  int reported = 0;
  for (int round = 1; round <= 20; ++round) {
    inKilledProcess(
        [&] {
          for (int frame = reported + 1;; ++frame) {
            for (int i = 0; i < 20; ++i) Preferences::setInt("item " + toText(i), frame);
            step();
            if (write(pipes[1], &frame, sizeof frame) != sizeof frame) return;
          }
        },
        round * 997);
    while (readable(pipes[0])) ASSERT_EQ(read(pipes[0], &reported, sizeof reported), int(sizeof reported));
    int stored = Preferences::getInt("item 0");
    EXPECT_GE(stored, reported);
    for (int i = 0; i < 20; ++i) EXPECT_EQ(Preferences::getInt("item " + toText(i)), stored);
    reported = stored;
  }
  EXPECT_GT(reported, 0);
  close(pipes[0]), close(pipes[1]);
}

TEST_F(PreferencesTest, UnreadableOnesAreSetAside) {
  Preferences::close();
  Files::write(
      "preferences.db", "this was no database, and it is long enough to be seen as one that is broken");
  Preferences::open();
  EXPECT_EQ(logged().size(), 1u);
  EXPECT_TRUE(Files::exists("preferences.db.broken"));
  Preferences::setInt("gold", 1);
  Preferences::open();
  EXPECT_EQ(Preferences::getInt("gold"), 1);
}

TEST_F(PreferencesTest, AFullDiskKeepsNobodyFromPlaying) {
  Preferences::setInt("gold", 5);
  Preferences::close();
  {
    FullDisk disk;
    Preferences::open();
    EXPECT_EQ(Preferences::getInt("gold"), 5);
    Preferences::setInt("gold", 6);
    step(3);
    EXPECT_EQ(logged().size(), 1u) << "once, not every frame";
  }
  step();
  Preferences::open();
  EXPECT_EQ(Preferences::getInt("gold"), 6);
}

}  // namespace
