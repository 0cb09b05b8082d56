/*
 * Checks that things sold for money can be looked up by item ID, and that a purchase nobody waits
 * for still brings what belongs to it. The first test walks the item_charge table, the second goes
 * through PaymentManager and the device's answer, and the third builds a Charge by hand and
 * delivers it without any payment.
 */
#include "ui/shop/pay/Catalogue.h"

#include "core/items/IPayData.h"
#include "engine/device/DeviceMessages.h"
#include "services/payment/PaymentManager.h"
#include "services/prices/ChargeItem.h"
#include "tests/ui/flow/FlowTest.h"

namespace {

using CatalogueTest = FlowTest;

// Otherwise a purchase that was paid while the game was closed would give the item without what belongs to it.
TEST_F(CatalogueTest, HasAllThingsThatMoneyUpgradesOrUnlocks) {
  ConfigTable<ChargeItem> sold("item_charge", &ChargeItem::id);
  sold.load();
  int found = 0;
  for (const auto& row : sold.rows())
    for (const ChargeItemContent& entry : row->content) {
      auto item = ItemManager::instance->GetItem(entry.itemId);
      // Upgrade rows count whatever the tag of their item; in other rows only roles, pets and
      // packages do. The rest is skipped.
      bool isThing =
          row->type == ChargeType::UPGRADE || row->type == ChargeType::ONEKEY_UPGRADE ||
          item->tag == TagString::Role || item->tag == TagString::Pet || item->tag == TagString::Package;
      if (!isThing) continue;
      auto thing = Catalogue::find(entry.itemId);
      ASSERT_TRUE(thing) << item->name;
      EXPECT_EQ(thing->Iitem()->itemId, entry.itemId);
      ++found;
    }
  // Without a lower bound an empty table would pass, because the loop would then check nothing.
  EXPECT_GT(found, 50);
  EXPECT_TRUE(Catalogue::find(ItemID::VIP));
  EXPECT_FALSE(Catalogue::find(ItemID::Coin));
}

TEST_F(CatalogueTest, APackageIsGivenWithAllThatIsInItWhenNobodyWaitsForIt) {
  constexpr int kChargePoint = 30, kPackage = 126;
  int coins = count(ItemID::Coin);
  PaymentManager::instance->StartPayment(kChargePoint, -1);
  agreeToPay();
  DeviceMessages::send("JavaInterface", "handleResult", "1");
  step(2);
  EXPECT_EQ(count(kPackage), 1);
  EXPECT_EQ(count(ItemID::Coin), coins + 10000);
}

// Sets cost coins or diamonds, until a table says otherwise.
TEST_F(CatalogueTest, ASetThatWasPaidWhileTheGameWasClosedComesWithItsThings) {
  constexpr int kSet = 1500, kThings[] = {600, 500, 1403};
  Charge order;
  order.thing = kSet;
  order.reason = int(DealReason::Unlock);
  order.goods = fmt::format("{}_1", kSet);
  order.deliver();
  for (int thing : kThings) EXPECT_EQ(count(thing), 1) << thing;
}

}  // namespace
