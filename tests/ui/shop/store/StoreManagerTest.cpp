/*
 * Checks how rows of the shop table are found and which of them disappears while there is no video
 * to watch. table() writes the rows into the configuration and loads it again. Each row has a
 * letter as its desc, so rows() shows the whole order as one word.
 */
#include "ui/shop/store/StoreManager.h"

#include "engine/storage/Files.h"
#include "tests/ui/flow/FlowTest.h"

namespace {

// The last two rows share item and count, so a search for 2 and 10 shows which comes first; only
// the last is marked for fish.
constexpr const char* kPacks = R"(<StoreItemModel itemId="1" count="70" iconName="One" desc="a"/>
  <StoreItemModel itemId="2" count="10" iconName="Coins" isConfirm="true" desc="b"/>
  <StoreItemModel itemId="2" count="10" fish="true" desc="c"/>)";

struct StoreManagerTest : FlowTest {
  static std::string rows() {
    std::string all;
    for (int i = 1; i <= StoreManager::instance->getCount(); ++i)
      all += StoreManager::instance->getStoreItemByIndex(i)->desc;
    return all;
  }
  void table(const std::string& rows) {
    content.write("data/shopCfg.xml", "<ArrayOfStoreItemModel>" + rows + "</ArrayOfStoreItemModel>");
    FileUtil::ReloadConfig("shopCfg");
  }
};

TEST_F(StoreManagerTest, RowsAreFoundByPlaceItemAndUse) {
  StoreManager& store = *StoreManager::instance;
  table(kPacks);
  EXPECT_EQ(store.getStoreItemByItemIDCount(2, 10)->desc, "b") << "the first of two";
  EXPECT_FALSE(store.getStoreItemByItemIDCount(2, 11));
  EXPECT_EQ(store.getStoreItemByFish()->desc, "c");
  EXPECT_EQ(store.getStoreItemByFish()->iconConfirm(), "Coins");
  EXPECT_EQ(store.getStoreItemByIndex(1)->iconConfirm(), "") << "no icon stands for diamonds";
  // Places count from 1, so with three rows both 0 and 4 lie outside.
  for (int place : {0, 4}) EXPECT_FALSE(store.getStoreItemByIndex(place)) << place;
}

// Without a video the others move up. A table that has none loses nothing, and orders find their packs by the same numbers.
TEST_F(StoreManagerTest, OnlyAVideoGoesWhenThereIsNoneToWatch) {
  StoreManager& store = *StoreManager::instance;
  table(kPacks);
  EXPECT_EQ(rows(), "abc");
  table(fmt::format(R"(<StoreItemModel itemId="-1" desc="v"/>{})", kPacks));
  EXPECT_EQ(rows(), "abc") << "no video has come yet";
  EXPECT_EQ(store.packAt(1)->desc, "a");
  stepFor(1);
  EXPECT_EQ(rows(), "vabc");
  // The video is now the first row, but packAt does not count it: 1 is still "a", and 4 finds
  // nothing although there are four rows.
  EXPECT_EQ(store.packAt(1)->desc, "a");
  EXPECT_EQ(store.packAt(3)->desc, "c");
  EXPECT_FALSE(store.packAt(4));
}

}  // namespace
