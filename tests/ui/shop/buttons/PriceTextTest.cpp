/*
 * Checks the sentence that PriceText builds from a price: coins and money are joined by 或,
 * diamonds can stand alone, and no price gives an empty text. The simple form drops the ending.
 */
#include "ui/shop/buttons/PriceText.h"

#include "core/items/PayConfigItem.h"
#include "tests/support/ServicesTest.h"

namespace {

TEST_F(ServicesTest, APriceInASentence) {
  start();
  const PayConfigItem coins{.priceInCoin = 500, .priceInDiamond = 9, .priceInMoney = 6, .priceInLess = 10000},
      diamonds{.priceInDiamond = 20, .priceInLess = 70}, money{.priceInMoney = 0.1f}, nothing;
  const std::tuple<const PayConfigItem*, bool, const char*> kCases[] = {
      {&coins, false, "花费500金币或6元即可立即获取"},
      {&coins, true, "花费500金币或6元"},
      {&diamonds, false, "花费20钻石即可立即获取"},
      {&money, true, "花费0.1元"},
      {&nothing, false, ""}};
  for (auto [price, isSimple, text] : kCases) EXPECT_EQ(PriceText::of(*price, isSimple), text);
}

TEST_F(ServicesTest, OneCarriersPlayersReadWhatMissingDiamondsCost) {
  device("Services", R"(<device class="com.tavr.gamecenter.sdk.offline.api.SdkAPI">
    <method name="initAPIT"/><method name="getPacksListT"/><method name="getChannelId" text="0002160"/></device>)");
  start();
  // The 70 in the sentence comes from priceInLess, while this item sets no priceInMoney, so the 6元
  // has another source.
  const PayConfigItem diamonds{.priceInDiamond = 20, .priceInLess = 70};
  EXPECT_EQ(PriceText::of(diamonds, false), "花费20钻石(若钻石不足，则花费6元购买70钻石)即可立即购买");
}

}  // namespace
