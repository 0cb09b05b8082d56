/*
 * Loads the table that the game itself uses and compares its rows with each other and with the
 * game's content. Ids have to run without gaps inside a kind, texts and pictures have to be filled
 * in, and a model has to lie at the path that follows from an item's place in its kind. A failure
 * therefore points to the table or the content as a rule, not to the manager of items.
 */
#include <gmock/gmock.h>

#include <set>

#include "core/items/Item.h"
#include "core/items/ItemID.h"
#include "core/items/TagString.h"
#include "core/tables/ConfigTable.h"
#include "engine/paint/Sprite.h"
#include "engine/scene/Template.h"
#include "engine/storage/Resources.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"
#include "tests/support/GameContent.h"

namespace {

// Checks the rules on which code relies in the game's table of items.
struct ItemTableTest : EngineTest {
  DataFolder player;
  ConfigTable<Item> items{"items", &Item::itemId};

  GameContent content;
  // Loading waits for the constructor's body, since content is declared after items and is not
  // there yet while items is made.
  ItemTableTest() { items.load(); }

  // The number of items of this kind from this id on, up to the first gap.
  int countFrom(int id, const std::string& tag) {
    int count = 0;
    while (auto item = items.find(id + count)) {
      // An item of another kind ends the run just as a missing id does.
      if (item->tag != tag) break;
      ++count;
    }
    return count;
  }
};

// Code finds the model of an item by its place among the items of its kind.
TEST_F(ItemTableTest, KindsWithModelsHaveNumbersWithoutGaps) {
  // A count of 0 stands for kinds whose number is not fixed; their rows are still checked for
  // gaps.
  constexpr int kRoles = 5, kAnyNumber = 0;
  const struct {
    int first;
    const char* tag;
    int count;
  } kKinds[] = {
      {ItemID::Role1, TagString::Role, kRoles}, {ItemID::Pet1, TagString::Pet, 5},
      {850, TagString::Equipment, 3 * kRoles},  {ItemID::Skin_Start, TagString::Skin, kRoles},
      {950, TagString::Weapon, kRoles},         {4000, TagString::Wing, kRoles},
      {4100, TagString::WingModel, kRoles},     {ItemID::Rider_Start, TagString::Rider, kAnyNumber},
      {1200, TagString::Fish, kAnyNumber},      {1300, TagString::Ship, kAnyNumber},
  };
  // Loading must not have complained about a row before the rows are counted.
  EXPECT_THAT(logged(), testing::IsEmpty());
  for (const auto& kind : kKinds) {
    // Counts the kind wherever its rows stand. Equipment from 850 on needs 3 * 5 = 15 rows, so ids
    // 850 to 864; were 852 missing, the run would end at 2 and differ from this number.
    auto all = std::ranges::count_if(items.rows(), [&](const auto& item) { return item->tag == kind.tag; });
    EXPECT_EQ(countFrom(kind.first, kind.tag), all) << kind.tag;
    // A tag that no row uses would pass the comparison above as 0 equal to 0.
    EXPECT_GT(all, 0) << kind.tag;
    EXPECT_TRUE(kind.count == kAnyNumber || kind.count == all) << kind.tag << " " << all;
  }
}

TEST_F(ItemTableTest, AllCanBeShown) {
  std::set<std::string> names;
  for (const auto& item : items.rows()) {
    EXPECT_FALSE(item->name.empty() || item->spriteName.empty() || item->descriptionText.empty())
        << item->itemId;
    // A row without a description keeps the text of a new Item, which need not be empty, so it is
    // ruled out separately.
    EXPECT_NE(item->descriptionText, Item().descriptionText) << item->itemId;
    names.insert(item->spriteName);
  }
  // A set drops doubles, so equal sizes mean that no two items share a picture.
  EXPECT_EQ(names.size(), items.rows().size()) << "each has a picture of its own";
}

TEST_F(ItemTableTest, AllHaveAnIconAndTheirModel) {
  const std::map<std::string, const char*> kModels = {
      {TagString::Role, "Players/Model/Player_{}"},
      {TagString::Skin, "Players/Model/Player_{}"},
      {TagString::Weapon, "Players/Model/Player_{}"},
      {TagString::Collocation, "Outfits/Outfit_{}"},
      {TagString::Pet, "Pets/Model/Pet_{}"},
      {TagString::Equipment, "Weapons/Weapon_{}"},
      {TagString::Wing, "Wings/Wing_{}"},
      {TagString::WingModel, "Wings/Wing_{}"},
      {TagString::Hat, "Hats/Hat_{}"},
      {TagString::Backpack, "Backpacks/Backpack_{}"},
      {TagString::Companion, "Companions/Companion_{}"},
      {TagString::Rider, "Drivers/Model/Driver_{}"},
      {TagString::Ship, "Ships/Ship_{}"},
      {TagString::Fish, "Fish/Fish_{}"}};
  std::map<std::string, int> firstIds;
  // Gathered instead of checked one by one, so that one failure lists everything that is missing.
  std::vector<std::string> missing;
  for (const auto& item : items.rows()) {
    if (!Sprites::find(item->spriteName)) missing.push_back(item->spriteName);
    auto model = kModels.find(item->tag);
    // Kinds without a pattern have no model to look for.
    if (model == kModels.end()) continue;
    // emplace() keeps an entry that is there, so this stays the id of the first row of the kind.
    // The row with the lowest id has to come first, or the numbers below go wrong.
    int first = firstIds.emplace(item->tag, item->itemId).first->second;
    // Places count from 1: with pets from 31 on, item 33 needs Pets/Model/Pet_3.
    std::string path = fmt::format(fmt::runtime(model->second), item->itemId - first + 1);
    if (!Resources::find<Template>(path)) missing.push_back(path);
  }
  EXPECT_THAT(missing, testing::IsEmpty());
}

}  // namespace
