/*
 * Checks how charge points are read, searched for prices and chosen among several tables. Most
 * tests call start() and then ask the tables through PaymentManager. One test puts tables of its
 * own in place and calls Initialize() to have them read again, and the last one walks through the
 * game's real tables to see that they agree with the items.
 */
#include "services/prices/ChargeTables.h"

#include "engine/device/Platform.h"
#include "tests/support/DataFolder.h"
#include "tests/support/ServicesTest.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;

struct ChargeTablesTest : ServicesTest {
  static ChargeTables& charges() { return *PaymentManager::instance; }

  // A table with one charge point, which costs that much.
  void offer(const std::string& name, int money) {
    table(name,
          fmt::format(
              "<ArrayOfChargeConfig><chargeConfig chargeId='1' money='{}'/></ArrayOfChargeConfig>", money));
  }
  // Tells which table won, as each offer() gives charge point 1 another price; -1 means that there
  // is no such point.
  static float price() {
    auto point = charges().getChargeItem(1);
    return point ? point->money : -1;
  }
};

TEST_F(ChargeTablesTest, AContentKeepsItsOrder) {
  ChargeItem item;
  // The empty piece is dropped, a missing third number becomes 0, and so does the unreadable x.
  // Writing gives all three numbers for each entry, so the text need not come back as it was.
  item.setContentText("1_100,,1_300_7,x_2");
  EXPECT_THAT(
      item.content,
      ElementsAre(ChargeItemContent{1, 100, 0}, ChargeItemContent{1, 300, 7}, ChargeItemContent{0, 2, 0}));
  EXPECT_EQ(item.contentText(), "1_100_0,1_300_7,0_2_0");
}

TEST_F(ChargeTablesTest, PricesAreWhatThePlayerWouldPay) {
  start();
  EXPECT_EQ(charges().FindItemBuyMoney(ItemID::Diamond, 70), 6);
  // A count that no pack matches is priced by a larger one: 70 costs 6, but 71 already costs 15.
  EXPECT_EQ(charges().FindItemBuyMoney(ItemID::Diamond, 71), 15);
  EXPECT_EQ(charges().FindItemBuyMoney(ItemID::Diamond, 1000), -1) << "more than is for sale at once";
  EXPECT_EQ(charges().FindItemUpgradeMoney(851, 10), 18);
  EXPECT_EQ(charges().FindItemUpgradeMoney(851, 11), -1);
  EXPECT_EQ(charges().FindItemQuickUpgradeMoney(ItemID::Role1), 12);
  EXPECT_NEAR(charges().FindGiftMoney("petgift"), 12, 0.001);
  EXPECT_EQ(charges().FindGiftMoney("lamps"), -1);
  EXPECT_EQ(charges().FindChargeConfig(ChargeType::MULTIPLE, "petgift")->chargeId, 5);
  EXPECT_EQ(charges().FindChargeConfig(ChargeType::ITEM, "petgift"), nullptr);

  EXPECT_TRUE(charges().HasChargeInfo(ChargeType::ITEM, ItemID::Diamond, 70));
  // Unlike the price search, this wants the exact count: 60 would fit into the pack of 70, yet it
  // has no charge of its own.
  EXPECT_FALSE(charges().HasChargeInfo(ChargeType::ITEM, ItemID::Diamond, 60));
  EXPECT_TRUE(charges().HasChargeInfo(ChargeType::UPGRADE, 851, 10));
  EXPECT_FALSE(charges().HasChargeInfo(ChargeType::UPGRADE, 851, 9));
  EXPECT_EQ(charges().getChargeItemInfo(ItemID::Coin, 1)->itemId, ItemID::Coin);
  EXPECT_FALSE(charges().HasLargeCharge("petgift")) << "the device has no channel for large sums";
}

TEST_F(ChargeTablesTest, SimCardsAndBuildsHaveTablesOfTheirOwn) {
  device("Payment", R"(<device class="com.tavr.PaymentSdkV2.PaymentTav">
    <method name="onCreate"/><method name="getPcardType" text="CU"/></device>)");
  offer("chargeItems", 1);
  offer("chargeItems-vlantern", 2);
  start();
  EXPECT_EQ(price(), 2);
  offer("chargeItems-vCU", 3);
  charges().Initialize();
  EXPECT_EQ(price(), 3);
  offer("chargeItems-vios", 4);
  platform.system = Platform::System::Ios;
  charges().Initialize();
  // The card outranks the system: with both tables present, vCU (3) still beats vios (4). Only a
  // table that names both, with the card first, replaces it below.
  EXPECT_EQ(price(), 3);
  offer("chargeItems-vCU-vios", 5);
  charges().Initialize();
  EXPECT_EQ(price(), 5);
}

TEST_F(ChargeTablesTest, AnUpdateWithoutRowsChangesNothing) {
  DataFolder player;
  start();
  auto diamonds = charges().getChargeItem(12);
  // Empties the log of what was written so far.
  logged();
  ChargeTables::CreateDefaultChargeItemsCfg();
  ChargeTables::CreateDefaultItemChargeCfg();
  for (const char* name : {"chargeItems", "item_charge"}) FileUtil::ReloadConfig(name);
  // Compares pointers, so the row must be the very same object after the reload, not an equal
  // copy.
  EXPECT_EQ(charges().getChargeItem(12), diamonds);
  EXPECT_EQ(charges().FindItemBuyMoney(ItemID::Diamond, 70), 6);
}

// The game's own tables.
TEST_F(ChargeTablesTest, EveryChargeBelongsToAnItem) {
  start();
  // A second copy of the table, loaded here because the test needs to walk through every row.
  ConfigTable<ChargeItem> items("item_charge", &ChargeItem::id);
  items.load();
  for (const auto& item : items.rows()) {
    ASSERT_FALSE(item->content.empty()) << item->id;
    for (const ChargeItemContent& entry : item->content) {
      EXPECT_TRUE(ItemManager::instance->GetItem(entry.itemId)->hasCount()) << entry.itemId;
      // In a MULTIPLE charge, entries after the first may name a charge point that does not exist.
      // The comparison is by value, so an entry equal to the first needs its point too.
      bool mayShare = item->type == ChargeType::MULTIPLE && entry != item->content.front();
      EXPECT_TRUE(mayShare || charges().getChargeItem(entry.chargeId)) << entry.itemId;
    }
  }
  for (const char* tag : {"propgift", "AllStartGift", "petgift", "rolegift", "ridergift", "QBGift"})
    EXPECT_GT(charges().FindGiftMoney(tag), 0) << tag;
  for (const char* tag :
       {TagString::Role, TagString::Pet, TagString::Equipment, TagString::Wing, TagString::Skill})
    for (const auto& item : ItemManager::instance->getItemsByTag(tag)) {
      EXPECT_GT(charges().FindItemUpgradeMoney(item->itemId, 2), 0) << item->name;
      EXPECT_GT(charges().FindItemQuickUpgradeMoney(item->itemId), 0) << item->name;
    }
  EXPECT_THAT(logged(), IsEmpty());
}

}  // namespace
