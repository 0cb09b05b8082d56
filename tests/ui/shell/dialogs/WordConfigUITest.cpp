/*
 * Hands out awards written as id_count pairs and compares the announced text with the items the
 * player then has.
 */
#include "ui/shell/dialogs/WordConfigUI.h"

#include "core/items/ItemManager.h"
#include "engine/storage/Preferences.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"

namespace {

struct WordConfigUITest : EngineTest {
  WordConfigUITest() {
    // The item list must be written and the preferences opened before the manager is added, which
    // needs both.
    content.write("data/items.xml", R"(<ArrayOfItem>
      <Item><itemId>1</itemId></Item><Item><itemId>2</itemId></Item><Item><itemId>3</itemId></Item>
    </ArrayOfItem>)");
    Preferences::open();
    Object::create("items").add<ItemManager>();
  }
  static int count(int id) { return ItemManager::instance->GetItem(id)->Count(); }

  ContentFolder content;
  DataFolder player;
};

TEST_F(WordConfigUITest, WhatIsAnnouncedIsWhatIsGranted) {
  // Spaces around an id do no harm. Item 3 is neither announced nor granted, and pieces without a
  // count or without a number are skipped.
  EXPECT_EQ(WordConfigUI::GiveAward("1_20,3_5, 2 _500,2,1_many"), "恭喜您获得钻石x20\n恭喜您获得金币x500");
  EXPECT_EQ(count(ItemID::Diamond), 20);
  EXPECT_EQ(count(ItemID::Coin), 500);
  EXPECT_EQ(count(ItemID::Shield), 0);
  EXPECT_EQ(WordConfigUI::GiveAward(""), "");
}

}  // namespace
