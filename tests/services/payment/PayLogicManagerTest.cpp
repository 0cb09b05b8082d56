/*
 * Checks how a price is settled when it can be paid in several ways: coins are taken if there are
 * enough, otherwise a real charge goes to the device. Whichever way is taken, the caller gets one
 * answer, paid or unpaid, and the item changes on success. The device's reply is played by hand,
 * so a charge stays open until the test answers it.
 */
#include "services/payment/PayLogicManager.h"

#include "core/items/PayConfigItem.h"
#include "services/logs/LogSender.h"
#include "tests/support/ServicesTest.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct PayLogicManagerTest : ServicesTest {
  PayLogicManagerTest() {
    device("Payment", R"(<device class="com.tavr.PaymentSdkV2.PaymentTav">
      <method name="onCreate"/><method name="getPcardType" text=""/><method name="doCharge"/></device>)");
    start();
    calls();
  }
  static PayLogicManager::CallBack_Void_B note() {
    return PayLogicManager::CallBack_Void_B([](bool isPaid) { Journal::note(isPaid ? "paid" : "unpaid"); });
  }
  static PayLogicManager::Price price(PayConfigItem price) { return std::make_shared<PayConfigItem>(price); }
  static void result(const char* code) { answer("JavaInterface", "handleResult", code); }
};

TEST_F(PayLogicManagerTest, CoinsComeBeforeMoney) {
  ItemManager::instance->AddItem(ItemID::Coin, 1500);
  // Of 1500 coins the first unlock takes 1000. The 500 left do not cover the second, which goes to
  // charge point 17 and stays open.
  for (int i = 0; i < 2; ++i)
    PayLogicManager::dealUnlock(price({.priceInCoin = 1000, .priceInMoney = 8}), ItemID::Role2, 1, 2, note());
  EXPECT_EQ(LogSender::LastPayInfo().itemId, ItemID::Role2);
  EXPECT_THAT(Journal::take(), ElementsAre("paid"));
  EXPECT_THAT(calls("doCharge"), ElementsAre("PaymentTav.doCharge(17)"));
  // Refused at once because that charge is open, and without disturbing it: its own answer still
  // arrives below.
  PayLogicManager::dealBuy(nullptr, ItemID::Diamond, 70, 2, note());
  EXPECT_THAT(Journal::take(), ElementsAre("unpaid")) << "another payment is open";
  result("1");
  EXPECT_THAT(Journal::take(), ElementsAre("paid"));
  EXPECT_EQ(count(ItemID::Coin), 500);
}

TEST_F(PayLogicManagerTest, MissingCoinsAreBoughtOnce) {
  // He has no coins, so 10000 are bought, 5000 of them pay for the upgrade, and 5000 remain.
  PayLogicManager::dealUpgrade(
      price({.priceInCoin = 5000, .priceInLess = 10000}), ItemID::Role1, 4, 2, note());
  result("1");
  EXPECT_EQ(count(ItemID::Coin), 5000);
  EXPECT_EQ(ItemManager::instance->GetItem(ItemID::Role1)->Level(), 4);
  // 5000 and the 10000 bought make 15000, still short of 90000. No second purchase is started: the
  // upgrade fails and he keeps the coins.
  PayLogicManager::dealUpgrade(
      price({.priceInCoin = 90000, .priceInLess = 10000}), ItemID::Role1, 5, 2, note());
  result("1");
  EXPECT_THAT(Journal::take(), ElementsAre("paid", "unpaid"));
  EXPECT_EQ(calls("doCharge").size(), 2);
  EXPECT_EQ(count(ItemID::Coin), 15000);
}

TEST_F(PayLogicManagerTest, WhatNobodySellsIsNotFree) {
  // No offer for this wish, and too few fragments for the next: both are answered at once without
  // a charge.
  PayLogicManager::dealBuy(nullptr, ItemID::Diamond, 5000, 2, note());
  PayLogicManager::dealBuy(
      price({.buyInFragmentId = 1040, .priceInFragment = 10}), ItemID::Magnet, 1, 2, note());
  EXPECT_THAT(Journal::take(), ElementsAre("unpaid", "unpaid"));
  // An empty price raises the level before the device has answered anything. The -9 below belongs
  // to the gift.
  PayLogicManager::dealQuickUpgrade(price({}), ItemID::Role1, 9, 2, note());
  EXPECT_EQ(ItemManager::instance->GetItem(ItemID::Role1)->Level(), 9);
  PayLogicManager::dealGift("petgift", 122, 2, note());
  result("-9");
  EXPECT_THAT(Journal::take(), ElementsAre("paid", "unpaid"));
}

}  // namespace
