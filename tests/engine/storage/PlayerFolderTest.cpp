/*
 * Checks that a game gets a usable folder even if the wanted one is in use or can't be written. It
 * then plays with a copy, isKept() is false and a message is logged.
 */
#include "engine/storage/PlayerFolder.h"

#include <sys/stat.h>
#include <unistd.h>

#include "engine/storage/Files.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

struct PlayerFolderTest : EngineTest {
  DataFolder player;
};

// While this object exists, the process has the rights of an ordinary user.
class Nobody {
 public:
  // Only the effective user changes, so getuid() still names the original one to return to. This
  // needs root, which would otherwise ignore the folder rights set by the test.
  Nobody() { EXPECT_EQ(seteuid(kNobody), 0); }
  ~Nobody() { EXPECT_EQ(seteuid(getuid()), 0); }

 private:
  static constexpr uid_t kNobody = 65534;
};

TEST_F(PlayerFolderTest, ASecondGamePlaysWithACopy) {
  Files::write("XML/items.xml", "mine");
  PlayerFolder second(player.path());
  EXPECT_FALSE(second.isKept());
  EXPECT_THAT(logged(), ElementsAre(HasSubstr("another game is using it")));
  EXPECT_EQ(Files::read(second.path() / "XML/items.xml"), "mine");
  Files::write(second.path() / "XML/items.xml", "changed");
  EXPECT_EQ(Files::read("XML/items.xml"), "mine");
}

TEST_F(PlayerFolderTest, IsFreeWhenTheFirstGameHasEnded) {
  std::filesystem::path folder = player.path() / "new";
  { PlayerFolder first(folder); }
  EXPECT_TRUE(PlayerFolder(folder).isKept());
}

TEST_F(PlayerFolderTest, AFolderThatCannotBeWrittenStillStartsTheGame) {
  Files::write("kept/gold", "5");
  std::filesystem::path folder = player.path() / "kept";
  // Both are closed to writing: the outer one so that "new" can't be created.
  chmod(player.path().c_str(), 0555), chmod(folder.c_str(), 0555);
  {
    Nobody nobody;
    for (const auto& path : {folder, player.path() / "new", std::filesystem::path()}) {
      PlayerFolder unwritable(path);
      EXPECT_FALSE(unwritable.isKept());
      EXPECT_EQ(logged().size(), 1u);
      Files::write(unwritable.path() / "gold", Files::read(unwritable.path() / "gold").value_or("") + "6");
      // The existing folder's "5" is copied and extended to "56"; the other two start empty.
      EXPECT_EQ(Files::read(unwritable.path() / "gold"), path == folder ? "56" : "6");
    }
  }
  // Done after Nobody has ended, since only the owner or root may change the rights.
  chmod(player.path().c_str(), 0755), chmod(folder.c_str(), 0755);
}

}  // namespace
