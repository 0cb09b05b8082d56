#include <gmock/gmock.h>

#include <set>

#include "core/items/Item.h"
#include "core/items/ItemID.h"
#include "core/items/TagString.h"
#include "core/tables/ConfigTable.h"
#include "engine/storage/Resources.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"

namespace {

// What code takes for granted of the game's own items.
struct ItemTableTest : EngineTest {
  DataFolder player;
  ConfigTable<Item> items{"items", &Item::itemId};

  ItemTableTest() {
    Resources::addFolder(Resources::ownFolder());
    items.load();
  }
  ~ItemTableTest() override { Resources::forgetFolders(); }

  // How many follow each other from there on, all of that kind.
  int countFrom(int id, const std::string& tag) {
    int count = 0;
    while (auto item = items.find(id + count)) {
      if (item->tag != tag) break;
      ++count;
    }
    return count;
  }
};

TEST_F(ItemTableTest, KindsHaveTheirNumbers) {
  EXPECT_THAT(logged(), testing::IsEmpty());
  int roles = countFrom(ItemID::Role1, TagString::Role);
  EXPECT_EQ(roles, 5);
  EXPECT_EQ(countFrom(850, TagString::Equipment), 3 * roles);
  EXPECT_EQ(countFrom(4000, TagString::Wing), roles);
  EXPECT_EQ(countFrom(ItemID::Skin_Start + 1, TagString::Skin), roles);
  EXPECT_GE(countFrom(ItemID::Pet1, TagString::Pet), 5);
  EXPECT_GE(countFrom(1300, TagString::Ship), 1);
}

TEST_F(ItemTableTest, AllCanBeShown) {
  std::set<std::string> names;
  for (const auto& item : items.rows()) {
    EXPECT_FALSE(item->name.empty() || item->spriteName.empty() || item->descriptionText.empty())
        << item->itemId;
    EXPECT_NE(item->descriptionText, Item().descriptionText) << item->itemId;
    names.insert(item->spriteName);
  }
  EXPECT_EQ(names.size(), items.rows().size()) << "each has a picture of its own";
}

}  // namespace
