/*
 * Values are written to the store, the store is opened again, and what comes back is compared. In
 * between, the tests kill a child process, damage or empty the files, fill the disk or take away
 * rights. Changes become lasting with step(), which ends a frame, or when the store is closed or
 * opened again; a second open() needs no close() before it. Beside the main file lies a copy from
 * the last start, from which a damaged or unreadable main file is replaced. The fixture opens the
 * store in a folder of its own and closes it again.
 */
#include "engine/storage/Preferences.h"

#include <poll.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>

#include "engine/Engine.h"
#include "engine/base/Numbers.h"
#include "engine/storage/Files.h"
#include "engine/storage/PlayerFolder.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"
#include "tests/support/FullDisk.h"

namespace {

// A timeout of 0 makes poll answer at once. The caller holds both ends of the pipe open, so a
// positive answer means that there are bytes and a read will not wait.
bool readable(int pipe) {
  pollfd asked{pipe, POLLIN, 0};
  return poll(&asked, 1, 0) > 0;
}

struct PreferencesTest : EngineTest {
  // As a member it exists before the constructor's body opens the store, and goes only after the
  // destructor has closed it.
  DataFolder player;
  PreferencesTest() { Preferences::open(); }
  ~PreferencesTest() override { Preferences::close(); }

  // Runs `play` in another process, which is killed at the end or when `untilKilled` returns.
  template <class Play>
  void inKilledProcess(Play play, const std::function<void()>& untilKilled = {}) {
    // Closed before the fork, so that parent and child do not share one open store. Each process
    // opens its own.
    Preferences::close();
    pid_t child = fork();
    if (child == 0) {
      Preferences::open();
      play();
      // SIGKILL cannot be caught, so neither Preferences::close nor a destructor runs in the
      // child, and it never returns into the test framework.
      raise(SIGKILL);
    }
    // With `untilKilled` the parent chooses the moment, while `play` may still be running. If the
    // child has already killed itself, its process number stays taken until waitpid below, so the
    // signal hits no stranger.
    if (untilKilled) {
      untilKilled();
      kill(child, SIGKILL);
    }
    int status = 0;
    waitpid(child, &status, 0);
    // A child that had crashed or left by itself would prove nothing about being killed.
    ASSERT_TRUE(WIFSIGNALED(status) && WTERMSIG(status) == SIGKILL);
    Preferences::open();
  }
};

TEST_F(PreferencesTest, ReadsBackWhatWasWrittenOfEachKind) {
  // The length is given because the text starts with a zero byte, at which a plain C string would
  // end: 1 zero, 1 space and 2 characters of 3 bytes in UTF-8 make 8.
  const std::string text("\0 灯笼", 8);
  Preferences::setText("text", text);
  Preferences::setText("empty", "");
  Preferences::setInt("int", -7);
  Preferences::setFloat("float", 0.1f);
  Preferences::setFloat("whole", 3);
  Preferences::setInt("gone", 1);
  // Stores "gone" first, so that the removal below has to delete a stored value and not just one
  // that is waiting.
  step();
  Preferences::remove("gone");
  // No step() comes between the removal and this, so opening again must not lose what is still
  // waiting.
  Preferences::open();

  EXPECT_EQ(Preferences::getText("text"), text);
  EXPECT_EQ(Preferences::getText("empty", "default"), "");
  EXPECT_EQ(Preferences::getInt("int"), -7);
  EXPECT_EQ(Preferences::getFloat("float"), 0.1f);
  EXPECT_EQ(Preferences::getFloat("whole"), 3);
  EXPECT_FALSE(Preferences::has("gone"));
  // A value of another kind counts as missing: the default is returned and the text is not
  // converted.
  EXPECT_EQ(Preferences::getInt("text", 5), 5) << "of another kind";
  EXPECT_EQ(Preferences::getText("gone", "default"), "default");

  // Both changes fall into one frame and must keep their order: the new "int" outlives the
  // removal.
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
    // No step() follows, so 200 never belongs to a finished frame and the parent must find 100.
    Preferences::setInt("gold", 200);
  });
  EXPECT_EQ(Preferences::getInt("gold"), 100);
  EXPECT_EQ(Preferences::getInt("grants"), 1);
}

// The child gives 20 values the number of the frame, over and over. Unequal numbers after the kill
// would mean that only a part of a frame was stored.
TEST_F(PreferencesTest, KilledAtAnyMomentHasWholeFramesOnly) {
  int pipes[2];
  ASSERT_EQ(pipe(pipes), 0);
  int reported = 0;
  for (int round = 1; round <= 8; ++round) {
    inKilledProcess(
        [&] {
          // The fork copies `reported`, so each child goes on counting after the frame that the
          // round before had stored.
          for (int frame = reported + 1;; ++frame) {
            for (int i = 0; i < 20; ++i) Preferences::setInt("item " + toText(i), frame);
            step();
            // Reported only after step(), so a reported frame has to be in the store.
            if (write(pipes[1], &frame, sizeof frame) != sizeof frame) return;
          }
        },
        [&] {
          while (!readable(pipes[0])) usleep(100);
          // Round 1 kills 250 microseconds after a report has arrived, round 8 after 2000, so that
          // the kill meets different moments of a frame.
          usleep(round * 250);
        });
    while (readable(pipes[0])) ASSERT_EQ(read(pipes[0], &reported, sizeof reported), int(sizeof reported));
    int stored = Preferences::getInt("item 0");
    // The store may be ahead of the reports: killed between step() and write(), the child has
    // stored frame 13, say, but reported 12.
    EXPECT_GE(stored, reported);
    for (int i = 0; i < 20; ++i) EXPECT_EQ(Preferences::getInt("item " + toText(i)), stored);
    reported = stored;
  }
  EXPECT_GT(reported, 0);
  close(pipes[0]), close(pipes[1]);
}

// Whatever happens to the file, the game goes on with its newest values, or with those of its last start.
TEST_F(PreferencesTest, DamageLosesAtMostWhatIsNewSinceTheLastStart) {
  // The length of each text is its number, from 0 to 99, so a lost or mixed up value shows in its
  // size.
  for (int i = 0; i < 100; ++i) Preferences::setText("item " + toText(i), std::string(i, 'x'));
  Preferences::setInt("gold", 1);
  // This start puts gold 1 into the copy; the 2 below reaches only the main file.
  Preferences::open();
  Preferences::setInt("gold", 2);
  Preferences::close();
  const std::string file = *Files::read("preferences.db"),
                    lastStart = *Files::read("preferences-of-last-start.db");

  // Both files are written anew for each case, because opening may replace either of them.
  auto openWith = [&](const std::string& damaged) {
    Files::write("preferences.db", damaged);
    Files::write("preferences-of-last-start.db", lastStart);
    Preferences::open();
    int gold = Preferences::getInt("gold");
    // Falling back to the older value is allowed, but not silently: something must have been
    // logged.
    EXPECT_TRUE(gold == 2 || (gold == 1 && !logged().empty()));
    for (int i = 0; i < 100; ++i) EXPECT_EQ(Preferences::getText("item " + toText(i)).size(), std::size_t(i));
    Preferences::close();
  };
  // Places in the file: its kind, versions, sizes, the number of values, the first table, and some values.
  for (std::size_t place : {0, 18, 19, 28, 56, 60, 103, 4090, 4100, 6000, 9000}) {
    SCOPED_TRACE(fmt::format("byte {} is changed", place));
    std::string damaged = file;
    // The mask is not zero, so the byte surely changes. at() throws if the file is too short to
    // have this place.
    damaged.at(place) ^= 0x15;
    openWith(damaged);
  }
  // Place 9000 was changed above, so the file is longer than 9000 bytes and each of these sizes
  // really cuts it.
  for (std::size_t size : {0, 1, 2000, 4096, 9000}) {
    SCOPED_TRACE(fmt::format("{} bytes are left", size));
    openWith(file.substr(0, size));
  }
}

TEST_F(PreferencesTest, AnEmptiedFileIsReadFromItsLog) {
  // The child empties the file while its store is open and dies without closing it, so the 7 can
  // only come from what lies beside the file.
  inKilledProcess([] {
    Preferences::setInt("gold", 7);
    step();
    Files::write("preferences.db", "");
  });
  EXPECT_EQ(Preferences::getInt("gold"), 7);
}

TEST_F(PreferencesTest, EveryDamagedFileIsKept) {
  for (const char* damaged : {"this is no database", "nor is this"}) {
    Preferences::close();
    Files::write("preferences.db", damaged);
    Preferences::open();
    // One line in each round: logged() hands over its lines and forgets them, or the second round
    // would count two.
    EXPECT_EQ(logged().size(), 1u);
    Preferences::setInt("gold", 1);
  }
  // The second broken file gets a number, so it does not overwrite the first.
  EXPECT_EQ(Files::read("preferences.db.broken"), "this is no database");
  EXPECT_EQ(Files::read("preferences.db.broken2"), "nor is this");
}

TEST_F(PreferencesTest, WhatIsDeletedStaysDeleted) {
  Preferences::setInt("gold", 1);
  // Brings gold into the copy of the last start, from which a deleted value could return. Hence
  // also the two openings after the removal.
  Preferences::open();
  Preferences::removeAll();
  Preferences::open();
  EXPECT_FALSE(Preferences::has("gold"));
  Preferences::open();
  EXPECT_FALSE(Preferences::has("gold"));
}

TEST_F(PreferencesTest, AFullDiskKeepsNobodyFromPlaying) {
  Preferences::setInt("gold", 5);
  Preferences::close();
  {
    FullDisk disk;
    Preferences::open();
    EXPECT_EQ(Preferences::getInt("gold"), 5);
    // Cannot be stored now, but must be remembered until there is room.
    Preferences::setInt("gold", 6);
    step(3);
    EXPECT_EQ(logged().size(), 1u) << "once, not every frame";
  }
  // Gives the store a second with room again, without setting the value once more.
  stepFor(1);
  Preferences::open();
  EXPECT_EQ(Preferences::getInt("gold"), 6);
}

TEST_F(PreferencesTest, AFullDiskKeepsNobodyFromStartingTheFirstTime) {
  Preferences::close();
  Files::remove("preferences.db");
  {
    FullDisk disk;
    Preferences::open();
    Preferences::setInt("gold", 5);
    step(3);
    EXPECT_EQ(logged().size(), 1u);
  }
  // Opened at once, without a frame in between: the waiting 5 must survive this too.
  Preferences::open();
  EXPECT_EQ(Preferences::getInt("gold"), 5);
}

TEST_F(PreferencesTest, SavingGoesOnWhileTheDiskHasALittleRoom) {
  // 500 frames of 5000 bytes are 2,500,000 bytes, over twelve times this room, so the space of
  // older states has to be used again.
  constexpr int kRoom = 200'000;
  FullDisk disk(kRoom);
  for (int i = 0; i < 500; ++i) {
    Preferences::setText("state", std::string(5000, char('a' + i % 26)));
    step();
  }
  EXPECT_THAT(logged(), testing::IsEmpty());
  Preferences::open();
  // The last round has i = 499, and 499 % 26 is 5, so the text consists of 'f'.
  EXPECT_EQ(Preferences::getText("state"), std::string(5000, char('a' + 499 % 26)));
}

// As after copying a backup as another user.
TEST_F(PreferencesTest, FilesThatTheGameMayNotChangeBecomeItsOwn) {
  constexpr uid_t kNobody = 65534;
  struct Case {
    const char* name;
    int file, lastStart;  // the rights of everybody
    int gold;
  };
  // The main file holds gold 2 and the last start 1, so the number found tells which of them was
  // read.
  for (Case one :
       {Case{"both can be read", 0444, 0444, 2}, Case{"only the last start can be read", 0, 0444, 1}}) {
    SCOPED_TRACE(one.name);
    DataFolder fresh;
    Preferences::open();
    Preferences::setInt("gold", 1);
    Preferences::open();
    Preferences::setInt("gold", 2);
    Preferences::close();
    chmod((fresh.path() / "preferences.db").c_str(), one.file);
    chmod((fresh.path() / "preferences-of-last-start.db").c_str(), one.lastStart);
    // Everybody may create and rename files in the folder, though not write into the two that are
    // there.
    chmod(fresh.path().c_str(), 0777);
    pid_t child = fork();
    if (child == 0) {
      if (geteuid() == 0 && setuid(kNobody) != 0) _exit(1);  // the rights of a file mean nothing to root
      Preferences::open();
      // The child has no other way to report, so it stores its findings. That the parent can read
      // them shows that storing worked.
      Preferences::setInt("found", Preferences::getInt("gold"));
      Preferences::setInt("can store", Preferences::canStore());
      Preferences::close();
      // Leaves without destructors and without the rest of the tests, which belong to the parent.
      _exit(0);
    }
    waitpid(child, nullptr, 0);
    Preferences::open();
    EXPECT_EQ(Preferences::getInt("found"), one.gold);
    EXPECT_EQ(Preferences::getInt("can store"), 1);
    Preferences::close();
  }
}

TEST_F(PreferencesTest, AFolderInThePlaceOfTheFileIsMoved) {
  Preferences::setInt("gold", 1);
  Preferences::open();
  Preferences::close();
  Files::remove("preferences.db");
  // Writing below this name makes a folder of it. With the main file gone, gold 1 can only come
  // from the last start.
  Files::write("preferences.db/notes.txt", "precious");
  Preferences::open();
  EXPECT_EQ(Preferences::getInt("gold"), 1);
  Preferences::setInt("gold", 2);
  Preferences::open();
  EXPECT_EQ(Preferences::getInt("gold"), 2);
  EXPECT_EQ(Files::read("preferences.db.broken/notes.txt"), "precious");
}

TEST_F(PreferencesTest, TellsWhetherItCanStore) {
  EXPECT_TRUE(Preferences::canStore());
  {
    FullDisk disk;
    Preferences::setInt("gold", 6);
    // Tries to store immediately instead of at the end of the frame.
    Preferences::commit();
    EXPECT_FALSE(Preferences::canStore());
  }
  // Long enough for the store to try again by itself.
  stepFor(1.1f);
  EXPECT_TRUE(Preferences::canStore()) << "without another change";

  FreshFolder shared;
  // Stands for a second running game that holds the same folder.
  PlayerFolder otherGame(shared.path());
  Files::useFolder(shared.path());
  Preferences::open();
  EXPECT_FALSE(Preferences::canStore()) << "this game works on a copy";
}

}  // namespace
