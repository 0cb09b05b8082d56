/*
 * Looks texts up by key for the channel held in the game data, and writes the keys out as
 * constants in a header. The fixture chooses channel 0001 and supplies a table of three channels,
 * in which 9999999 steps in where 0001 has no text. A key found in neither gives the caller's
 * default.
 */
#include "core/text/LocalizeManager.h"

#include "core/data/GameDataManager.h"
#include "engine/storage/Files.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"

namespace {

struct LocalizeManagerTest : EngineTest {
  DataFolder player;
  ContentFolder content;
  LocalizeManagerTest() {
    GameDataManager::Initialize();
    GameDataManager::setVal(G_DataType::Channel_ID, "0001");
    content.write("data/localize.xml", R"(<ArrayOfLocalize>
      <Localize channel="9999999"><items>
        <LocalizeItem key="phone" value="1"/><LocalizeItem key="name" value="everybody's"/></items></Localize>
      <Localize channel="0002"><items><LocalizeItem key="phone" value="2"/></items></Localize>
      <Localize channel="0001"><items>
        <LocalizeItem key="phone" value="3"/><LocalizeItem key="phone" value="4"/><LocalizeItem key="name"/>
      </items></Localize></ArrayOfLocalize>)");
  }
};

TEST_F(LocalizeManagerTest, ChannelsHaveTheirOwnTexts) {
  // Channel 0001 has the key twice; the first item, 3, wins over 4.
  EXPECT_EQ(LocalizeManager::GetString("phone", "none"), "3");
  // The item in 0001 has no value and so counts as absent.
  EXPECT_EQ(LocalizeManager::GetString("name", "none"), "everybody's");
  EXPECT_EQ(LocalizeManager::GetString("address", "none"), "none");
}

TEST_F(LocalizeManagerTest, NamesItsKeysForAuthors) {
  LocalizeManager::CreateResCls(player.path());
  // A key is written once however many channels have it, in the order of first appearance.
  EXPECT_EQ(*Files::read("Res.h"),
            "#pragma once\n\nstruct Res {\n  static constexpr const char* phone = \"phone\";\n"
            "  static constexpr const char* name = \"name\";\n};\n");
}

}  // namespace
