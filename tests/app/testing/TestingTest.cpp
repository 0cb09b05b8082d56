/*
 * Runs the commands of the testing tool and looks at their effect on the store, the preferences,
 * the tables and the files. The fixture sends console lines to the Journal, so what a command
 * prints can be checked like any other note. Inputs are set as fields of the tool before a command
 * is called, and they keep their values for the next one.
 */
#include "app/testing/Testing.h"

#include "app/roads/RoadEditor.h"
#include "core/data/GameDataManager.h"
#include "core/tables/FileUtil.h"
#include "engine/base/Console.h"
#include "engine/storage/Files.h"
#include "tests/support/FakeOverlay.h"
#include "tests/support/StoreTest.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/shop/store/StoreManager.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

struct TestingTest : StoreTest {
  TestingTest() : StoreTest({ItemID::Coin, ItemID::Pet1}) {
    m_lines = Console::subscribe([](const Console::Message& message) { Journal::note(message.text); });
  }
  ~TestingTest() override { Console::unsubscribe(m_lines); }

  // Takes the notes out of the Journal, so a second call sees only newer lines. Something must
  // have been printed before, as an empty list has no last line.
  std::string lastLine() const { return Journal::take().back(); }

  Testing& tool = Object::create("Testing").add<Testing>();

 private:
  // Needed to end the subscription, which would otherwise outlive the test.
  int m_lines;
};

TEST_F(TestingTest, TheRoadViewersPanelShowsIt) {
  FakeOverlay overlay;
  Object::create("View").add<RoadEditor>();
  step();
  overlay.press("testing");
  overlay.change("Testing.itemId", "Coin");
  overlay.change("Testing.value2", "30");
  overlay.press("AddItem");
  EXPECT_EQ(count(ItemID::Coin), 30);
  // AddItem takes the item from itemId, while AddItem2 takes its number from value1. The amount of
  // 30 in value2 serves both.
  overlay.change("Testing.value1", std::to_string(ItemID::Pet1));
  overlay.press("AddItem2");
  EXPECT_EQ(count(ItemID::Pet1), 30);
}

TEST_F(TestingTest, TellsWhatItIsAskedFor) {
  tool.itemId = ItemID::Coin;
  give(ItemID::Coin, 7);
  tool.ShowItemData();
  EXPECT_THAT(lastLine(), HasSubstr("Coin__7__"));
  // value1 chooses the entry and value2 is what gets stored there; reading it back needs value1
  // only.
  tool.value1 = int(G_DataType::Kill_NPC);
  tool.value2 = 5;
  tool.SetGameData();
  tool.GetGameData();
  EXPECT_THAT(lastLine(), HasSubstr("value is : 5"));
  tool.SetGuidFinish();
  // The default of 1 differs from the expected 0, so the test fails if nothing was stored.
  EXPECT_EQ(Preferences::getInt("IsTutorial", 1), 0);
  content.write("data/ModelLevelData.xml",
                R"(<ArrayOfModelLevelMessage>
         <ModelLevelMessage levelID="4" Star_Condition_Str="1" Star_Reward_Str="2_5"/></ArrayOfModelLevelMessage>)");
  ModelLevelManager& levels = Object::create("levels").add<ModelLevelManager>();
  // Now value1 is the number of the level, while value2 still holds 5 from above.
  tool.value1 = 4;
  tool.GiveStar();
  EXPECT_EQ(levels.getLevelStarNumer(4), 5);
}

TEST_F(TestingTest, WritesTablesThatTheGameReads) {
  // Read back at once through the loader, to see that the items themselves survive and not just
  // that a file exists.
  tool.CreateDefaultShopCfg();
  std::vector<StoreItemModel> shop;
  FileUtil::loadConfig("shopCfg", shop);
  EXPECT_EQ(shop.size(), 2u);
  tool.CreatePropPageConfig();
  tool.CreateDefaultPushConfig();
  tool.CreateDefaultVIPMessage();
  tool.CreateDeafultLevelGiftCfg();
  tool.CreateDefaultPlayerLevelExpCfg();
  tool.CreateDefaultRoleAttrConfig();
  tool.CreateDefaultAdditioniCfg();
  tool.CreateDefaultPushNoticeConfig();
  for (const char* table : {"test", "prop_page_config", "pushCfg", "vip_messsgses", "test_level_gift",
                            "playerLevelExperienceCfg", "additionCfg", "pushNotice"})
    EXPECT_TRUE(FileUtil::HasCfg(table)) << table;
  // This table is read by the tool itself, from the full path and not by its name.
  tool.filePath = PathConfig::getFilePath(ConfigType::XML, "tmp_role_attrs");
  tool.Read2();
  EXPECT_THAT(lastLine(), HasSubstr("result : true__3"));
}

TEST_F(TestingTest, ReadsFiles) {
  tool.filePath = player.path() / "some.txt";
  tool.Write();
  tool.Read();
  EXPECT_THAT(lastLine(), HasSubstr("result:这是一个测试文本"));
  // The length is given because a string made from the literal alone would end at its first zero,
  // after one byte.
  Files::write(tool.filePath, std::string("\5\0\0\0\1\0\0\0\1\0\0\0\2ab\7", 16));
  tool.Read3();
  // Both lines are taken at once, since taking them empties the Journal.
  auto lines = Journal::take();
  ASSERT_EQ(lines.size(), 2u);
  EXPECT_THAT(lines[0], HasSubstr("read string:ab"));
  EXPECT_THAT(lines[1], HasSubstr("b == 7"));
}

}  // namespace
