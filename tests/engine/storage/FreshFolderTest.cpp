/*
 * Kills a forked process that owns a fresh folder and checks that the next FreshFolder clears up
 * after it, sparing one still in use.
 */
#include "engine/storage/FreshFolder.h"

#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <cstdlib>
#include <fstream>

namespace {

namespace fs = std::filesystem;

TEST(FreshFolderTest, TheNextOneDeletesWhatAKilledProgramLeaves) {
  FreshFolder own;  // since other tests also delete what they find in the usual place
  const char* usual = std::getenv("TMPDIR");
  // Copied, since setenv may invalidate what getenv returned.
  std::string before = usual ? usual : "/tmp";
  setenv("TMPDIR", own.path().c_str(), true);
  auto count = [&] { return std::distance(fs::directory_iterator(own.path()), {}); };
  {
    FreshFolder inUse;
    pid_t child = fork();
    if (child == 0) {
      FreshFolder left;
      std::ofstream(left.path() / "file") << "content";
      // SIGKILL runs no destructors, so the folder and its file stay behind.
      raise(SIGKILL);
    }
    waitpid(child, nullptr, 0);
    EXPECT_EQ(count(), 2);
    FreshFolder next;
    // Still two: "left" is gone and "next" has come.
    EXPECT_EQ(count(), 2);
    EXPECT_TRUE(fs::exists(inUse.path()));
  }
  EXPECT_EQ(count(), 0);
  setenv("TMPDIR", before.c_str(), true);
}

}  // namespace
