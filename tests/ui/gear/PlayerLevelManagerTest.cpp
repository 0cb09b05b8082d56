/*
 * Drives the player's level through gains of experience and checks the level, the rest of the
 * experience and the events sent. The needs come from a small XML table that the fixture writes
 * before a test begins and that one test replaces and reloads while the manager lives. Another
 * test reads character attributes from a table of its own.
 */
#include "ui/gear/roles/PlayerLevelManager.h"

#include "core/events/GameEventDispatcher.h"
#include "core/tables/FileUtil.h"
#include "tests/support/StoreTest.h"
#include "ui/gear/roles/CharacterAttrManger.h"

namespace {

// The listener is a plain function and can capture nothing, so it notes levels here. A test that
// uses the list clears it first.
std::vector<int> reachedLevels;
void noteLevel(const PlayerLevelUpEvent& event) {
  reachedLevels.push_back(event.curLevel);
}

struct PlayerLevelManagerTest : StoreTest {
  PlayerLevelManagerTest() : StoreTest({1}) { writeNeeds("60_100_200"); }
  void writeNeeds(const std::string& needs) {
    content.write(
        "data/playerLevelExperienceCfg.xml", "<PlayerLevelExpsCfg maxLevel=\"2\" exps=\"" + needs + "\"/>");
  }
};

TEST_F(PlayerLevelManagerTest, EachGainOfExperienceLeadsToTheNextLevelAtMost) {
  reachedLevels.clear();
  GameEventDispatcher::addListener<PlayerLevelUpEvent>(noteLevel);
  PlayerLevelManager& player = *PlayerLevelManager::Instance;
  player.ExpUp(50, {});
  EXPECT_EQ(player.Level(), 0);
  EXPECT_FLOAT_EQ(player.ExpProgress(), 50 / 60.f);
  player.ExpUp(30, {});
  EXPECT_EQ(player.Level(), 1);
  EXPECT_EQ(player.Exp(), 20);
  EXPECT_FALSE(player.isMaxLevel());
  // One gain lifts him by one level at most: 20 + 500 is 520, less the 100 for this level leaves
  // 420, though that exceeds the last need.
  player.ExpUp(500, {});
  EXPECT_EQ(player.Level(), 2);
  EXPECT_EQ(player.Exp(), 420);
  EXPECT_TRUE(player.isMaxLevel());
  // Beyond the table the last need applies.
  EXPECT_EQ(player.getLevelExp(7), 200);
  EXPECT_EQ(reachedLevels, (std::vector{1, 2}));
  // A second manager has only what was stored, so this shows that level and rest are saved.
  PlayerLevelManager restarted;
  EXPECT_EQ(restarted.Level(), 2);
  EXPECT_EQ(restarted.Exp(), 420);
}

TEST_F(PlayerLevelManagerTest, ATableWithoutNeedsChangesNothing) {
  PlayerLevelManager& player = *PlayerLevelManager::Instance;
  // An empty list or one with a wrong number is refused as a whole, and the needs loaded before
  // stay in force.
  for (const char* broken : {"", "10_x"}) {
    writeNeeds(broken);
    FileUtil::ReloadConfig(PlayerLevelManager::PlayerLevelExperience);
    EXPECT_EQ(player.getLevelExp(1), 100) << broken;
  }
  writeNeeds("10_20");
  FileUtil::ReloadConfig(PlayerLevelManager::PlayerLevelExperience);
  EXPECT_EQ(player.getLevelExp(1), 20);
}

TEST_F(PlayerLevelManagerTest, AnUnknownCharacterHasNothing) {
  content.write("data/characterAttribute.xml",
                R"(<ArrayOfCharacterAttr><CharacterAttr id="3" bloodValue="7"/></ArrayOfCharacterAttr>)");
  EXPECT_EQ(CharacterAttrManger::instance->GetCharacterAttr(3).bloodValue, 7);
  // An unknown id gives a record with id -1, so callers have to check the id.
  EXPECT_EQ(CharacterAttrManger::instance->GetCharacterAttr(99).id, -1);
}

}  // namespace
