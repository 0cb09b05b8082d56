/*
 * Checks the price list of the shop: that its rows can be paid for, which table a device gets, and
 * how a reload reaches rows already in use. Each test calls start() and then Initialize(), and
 * tables of its own must be in place before that.
 */
#include "services/prices/PayConfigManager.h"

#include "engine/storage/Files.h"
#include "tests/support/DataFolder.h"
#include "tests/support/ServicesTest.h"

namespace {

using testing::Contains;
using testing::IsEmpty;

struct PayConfigManagerTest : ServicesTest {
  static PayConfigManager& prices() { return *PayConfigManager::instance; }
  static std::string text(int coins) {
    return fmt::format(
        "<ArrayOfPayConfigItem><PayConfigItem id='1' priceInCoin='{}'/></ArrayOfPayConfigItem>", coins);
  }
};

TEST_F(PayConfigManagerTest, EveryPriceCanBePaid) {
  start();
  prices().Initialize();
  EXPECT_EQ(prices().getPayConfig(999), nullptr);
  for (int id : {42, 43, 100, 101}) EXPECT_TRUE(prices().getPayConfig(id)) << id;
  for (int id = 1; id < 1000; ++id) {
    auto price = prices().getPayConfig(id);
    // The ids have gaps, so a missing row is skipped and not counted as an error.
    if (!price) continue;
    EXPECT_NE(price->buyInFragmentId, 0) << id;
    // The coin price decides the currency; a row without one is taken as a price in diamonds.
    int currency = price->priceInCoin > 0 ? ItemID::Coin : ItemID::Diamond;
    // priceInLess is the size of the pack offered to a player who has too little. It must match a
    // charge exactly and be no smaller than the price, or buying the pack would not be enough.
    if (price->priceInLess > 0) {
      EXPECT_TRUE(PaymentManager::instance->HasChargeInfo(ChargeType::ITEM, currency, price->priceInLess))
          << id;
      EXPECT_GE(price->priceInLess, std::max(price->priceInCoin, price->priceInDiamond)) << id;
    }
  }
  EXPECT_THAT(logged(), IsEmpty());
}

TEST_F(PayConfigManagerTest, SomeDevicesHavePricesOfTheirOwn) {
  table("pay_config-v0000001", text(5));
  table("pay_config-vlantern", text(6));
  start();
  prices().Initialize();
  EXPECT_EQ(prices().getPayConfig(1)->priceInCoin, 5) << "the channel comes before the build";
  // UsePrices() takes the named table at once, without another Initialize().
  table("cheap", text(7));
  prices().UsePrices("cheap");
  EXPECT_EQ(prices().getPayConfig(1)->priceInCoin, 7);
}

TEST_F(PayConfigManagerTest, UpdatesChangePricesInTheirPlace) {
  DataFolder player;
  start();
  prices().Initialize();
  // Held across both reloads: the last check reads the new price of 9 through this old pointer, so
  // a reload must fill the existing row and not replace it.
  auto shown = prices().getPayConfig(1);
  prices().CreateDefaultPayConfig();
  std::string file = PathConfig::getFilePath(ConfigType::XML, "pay_config");
  FileUtil::ReloadConfig("pay_config");
  EXPECT_EQ(prices().getPayConfig(8)->buyInFragmentId, 1040);
  Files::write(file, text(9));
  FileUtil::ReloadConfig("pay_config");
  EXPECT_EQ(shown->priceInCoin, 9);
}

TEST_F(PayConfigManagerTest, NobodyIsPaidInFragments) {
  table("pay_config", R"(<ArrayOfPayConfigItem>
    <PayConfigItem id="1" priceInCoin="5" buyInFragmentId="1040" priceInFragment="-1"/></ArrayOfPayConfigItem>)");
  start();
  prices().Initialize();
  // A price of -1 fragments switches that way of paying off, although the row names fragment 1040.
  // The coin price stays.
  EXPECT_LT(prices().getPayConfig(1)->buyInFragmentId, 1);
  EXPECT_EQ(prices().getPayConfig(1)->priceInCoin, 5);
}

}  // namespace
