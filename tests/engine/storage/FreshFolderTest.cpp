#include "engine/storage/FreshFolder.h"

#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>

#include "engine/storage/Files.h"

namespace {

TEST(FreshFolderTest, TheNextOneDeletesWhatAKilledProgramLeaves) {
  FreshFolder mine;
  Files::write(mine.path() / "name", "");
  pid_t child = fork();
  if (child == 0) {
    FreshFolder folder;
    Files::write(mine.path() / "name", folder.path().string());
    Files::write(folder.path() / "file", "content");
    raise(SIGKILL);
  }
  waitpid(child, nullptr, 0);
  std::filesystem::path left = *Files::read(mine.path() / "name");
  ASSERT_TRUE(Files::exists(left / "file"));
  FreshFolder next;
  EXPECT_FALSE(std::filesystem::exists(left.parent_path()));
  EXPECT_TRUE(Files::exists(mine.path() / "name"));
}

}  // namespace
