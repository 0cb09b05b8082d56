/*
 * Checks the way of a purchase from the wish to the delivered goods: a charge point is chosen from
 * the tables, the charge is stored, the device is asked, and a numbered result comes back. One
 * payment is open at a time, and whoever asks is answered once, if need be with "unpaid" after
 * five minutes. The charge itself outlives that answer, so money that arrives late still brings
 * its goods. Most tests play late, repeated or missing results and compare callbacks, items and
 * totals. The tables are set before the services start, because the tests rely on their prices and
 * ids.
 */
#include "services/payment/PaymentManager.h"

#include "core/tables/PathConfig.h"
#include "engine/storage/Files.h"
#include "engine/storage/Preferences.h"
#include "tests/support/DataFolder.h"
#include "tests/support/FullDisk.h"
#include "tests/support/ServicesTest.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

constexpr int kMinute = 60;

struct PaymentManagerTest : ServicesTest {
  PaymentManagerTest() {
    device("Payment", R"(<device class="com.tavr.PaymentSdkV2.PaymentTav">
      <method name="onCreate"/><method name="getPcardType" text=""/><method name="doCharge"/></device>)");
    table("chargeItems", R"(<ArrayOfChargeConfig>
      <chargeConfig chargeId="11" money="1"/><chargeConfig chargeId="12" money="5"/><chargeConfig chargeId="13" money="9"/>
      <chargeConfig chargeId="14" money="6"/><chargeConfig chargeId="15" money="8"/><chargeConfig chargeId="16" money="20"/>
      </ArrayOfChargeConfig>)");
    // The parts of an offer are item, amount and charge point. Point 99 is missing from the charge
    // table on purpose, and so is the content of the pack "nothing".
    table("item_charge", R"(<ArrayOfChargeItemTmp>
      <ChargeItemTmp id="1" type="1" itemId="1" content="1_1_11,1_5_12,1_10_13"/>
      <ChargeItemTmp id="2" type="1" itemId="2" content="2_100_14"/>
      <ChargeItemTmp id="3" type="2" content="100_5_15,101_5_99"/>
      <ChargeItemTmp id="4" type="3" content="100_1_15"/>
      <ChargeItemTmp id="5" type="4" tag="pets" content="31_1_16,32_2_11,33_3_11"/>
      <ChargeItemTmp id="6" type="4" tag="nothing"/></ArrayOfChargeItemTmp>)");
    start();
    // Hears every result, also one for which no buyer waits any more. The word "added" tells
    // whether the manager delivered the goods itself.
    payments().onPayResult.add(items(), [](int request, int result, int chargeId, bool isAdded) {
      Journal::note(fmt::format("result {} {} {}{}", request, result, chargeId, isAdded ? " added" : ""));
    });
    calls();
  }

  static PaymentManager& payments() { return *PaymentManager::instance; }
  static ItemManager& items() { return *ItemManager::instance; }
  static PaymentManager::CallBack_Void_BII note(const std::string& who) {
    return PaymentManager::CallBack_Void_BII([who](bool isPaid, int chargeId, int count) {
      Journal::note(fmt::format("{} {} {} {}", who, isPaid ? "paid" : "unpaid", chargeId, count));
    });
  }
  static void result(const std::string& code) { answer("JavaInterface", "handleResult", code); }
};

TEST_F(PaymentManagerTest, OnlyWhatIsPaidIsDelivered) {
  const std::pair<const char*, int> cases[] = {
      {"2", 2}, {"-1", -1}, {"-9", -9}, {"4", 4}, {"", 0}, {"ok", 0}};
  // Results other than 1 deliver nothing, and text that is no number reads as 0. The buyer still
  // learns the charge point and the amount he asked for.
  for (auto [code, number] : cases) {
    EXPECT_TRUE(payments().StartBuyItem(7, ItemID::Diamond, 5, note("shop")));
    EXPECT_THAT(calls(), ElementsAre("PaymentTav.doCharge(12)"));
    result(code);
    EXPECT_THAT(Journal::take(), ElementsAre(fmt::format("result 7 {} 12", number), "shop unpaid 12 5"))
        << code;
  }
  EXPECT_EQ(count(ItemID::Diamond), 0);
  EXPECT_EQ(payments().getChargeCount(), 0);

  // The callback looks at the stock itself: "has 5" proves that the goods are added before the
  // buyer is told.
  payments().StartBuyItem(7, ItemID::Diamond, 5, PaymentManager::CallBack_Void_BII([this](bool, int, int) {
                            Journal::note(fmt::format("has {}", count(ItemID::Diamond)));
                          }));
  result("1");
  EXPECT_THAT(Journal::take(), ElementsAre("result 7 1 12 added", "has 5"));
  // This total is the money paid, 5 for charge point 12, and not the number of diamonds.
  EXPECT_EQ(payments().getChargeCount(), 5);
  EXPECT_EQ(PayRecords::GetPaySuccessTimes(12), 1);
}

TEST_F(PaymentManagerTest, TheCheapestOfferThatCoversTheWish) {
  // For 7 diamonds the offer of 5 is too small, so the one of 10 is taken. Nothing covers 20, and
  // the largest offer has to do. The shield has no offer of its own and leads to the coins' charge
  // point.
  const std::tuple<int, int, const char*> cases[] = {
      {ItemID::Diamond, 1, "(11)"},
      {ItemID::Diamond, 7, "(13)"},
      {ItemID::Diamond, 20, "(13)"},
      {ItemID::Coin, 1, "(14)"},
      {ItemID::Shield, 1, "(14)"}};
  for (auto [item, wish, charge] : cases) {
    payments().StartBuyItem(-1, item, wish);
    EXPECT_THAT(calls(), ElementsAre(HasSubstr(charge))) << item << " x " << wish;
    result("2");
  }
}

TEST_F(PaymentManagerTest, EachPaymentGetsItsOwnAnswer) {
  payments().StartBuyItem(-1, ItemID::Diamond, 5, note("first"));
  // One minute before the limit the first payment is still open. The others are refused at once
  // with -1 -1 and never reach the device.
  step(4 * kMinute, 1);
  EXPECT_FALSE(payments().StartBuyItem(-1, ItemID::Coin, 100, note("second")));
  EXPECT_FALSE(payments().StartPayByTag(-1, "pets", 1, note("third")));
  EXPECT_FALSE(payments().StartLargePayment(11, note("fourth"), "bank"));
  EXPECT_THAT(
      Journal::take(), ElementsAre("second unpaid -1 -1", "third unpaid -1 -1", "fourth unpaid -1 -1"));
  result("1");
  EXPECT_THAT(Journal::take(), ElementsAre("result -1 1 12 added", "first paid 12 5"));
  EXPECT_EQ(count(ItemID::Coin), 0);
  EXPECT_EQ(calls("doCharge").size(), 1);
}

TEST_F(PaymentManagerTest, ARepeatedAnswerGivesNothing) {
  // Whoever buys diamonds buys coins next.
  payments().StartBuyItem(-1, ItemID::Diamond, 1, PaymentManager::CallBack_Void_BII([](bool, int, int) {
    payments().StartBuyItem(-1, ItemID::Coin, 100, note("coins"));
  }));
  step();
  answer("JavaInterface", "handleResult", "1");
  EXPECT_FALSE(payments().CheckCanPay());
  payments().OnPayHandleResult(1, -1, -1);  // again, in the same frame
  EXPECT_EQ(count(ItemID::Coin), 0);
  result("2");
  // The coins were just refused, so this late 1 has no open charge to settle and adds neither
  // coins nor diamonds.
  result("1");
  EXPECT_EQ(count(ItemID::Diamond), 1);
  EXPECT_EQ(count(ItemID::Coin), 0);
  EXPECT_THAT(Journal::take(), ElementsAre("result -1 1 11 added", "result -1 2 14", "coins unpaid 14 100"));
}

TEST_F(PaymentManagerTest, NobodyWaitsForEver) {
  payments().StartBuyItem(-1, ItemID::Diamond, 5, note("first"));
  // One second past the limit the buyer is told "unpaid" and a new payment may begin, but the
  // charge is kept for a late result.
  step(5 * kMinute + 1, 1);
  EXPECT_THAT(Journal::take(), ElementsAre("first unpaid -1 -1"));
  EXPECT_TRUE(payments().CheckCanPay());
  result("1");
  EXPECT_EQ(count(ItemID::Diamond), 5) << "it was paid after all";
  // The charge was settled by the result before, so the same one again adds nothing.
  result("1");
  EXPECT_EQ(count(ItemID::Diamond), 5);

  payments().StartBuyItem(-1, ItemID::Diamond, 5, note("second"));
  step(5 * kMinute + 1, 1);
  payments().StartBuyItem(-1, ItemID::Coin, 100, note("third"));
  Journal::take();
  // The limit runs from the start of each payment. Counted on from the second one, it would have
  // ended the third by now.
  step(5 * kMinute - 5, 1);
  EXPECT_THAT(Journal::take(), IsEmpty()) << "the third has its own minutes";
  // With one forgotten charge and one open charge, the result goes to the open one.
  result("1");
  EXPECT_THAT(Journal::take(), ElementsAre("result -1 1 14 added", "third paid 14 100"));
}

TEST_F(PaymentManagerTest, WhatCannotBeginIsAnsweredAtOnce) {
  // Level 6 is beyond the one upgrade offer for Role1, and unlike a wish for diamonds it is not
  // served by a smaller one. The others lack a row in the table, a content or a charge point.
  const std::function<bool()> requests[] = {
      [] { return payments().StartUpgrade(-1, 6, ItemID::Role1, note("level")); },
      [] { return payments().StartUpgrade(-1, 5, ItemID::Role2, note("without a charge point")); },
      [] { return payments().StartOneUpgrade(-1, ItemID::Pet1, note("item")); },
      [] { return payments().StartPayByTag(-1, "lamps", 1, note("tag")); },
      [] { return payments().StartPayByTag(-1, "nothing", 1, note("empty pack")); },
      [] { return payments().StartPayment(99, -1, note("charge point")); },
      [] { return payments().StartLargePayment("lamps", note("large"), "bank"); },
  };
  for (const auto& request : requests) {
    EXPECT_FALSE(request());
    EXPECT_THAT(Journal::take(), ElementsAre(HasSubstr(" unpaid -1 -1")));
    // A refusal must not leave the payment marked as open, or every later purchase would be
    // blocked.
    EXPECT_TRUE(payments().CheckCanPay());
  }
  EXPECT_THAT(calls(), IsEmpty());
}

TEST_F(PaymentManagerTest, PacksGiveAllThatIsInThem) {
  payments().StartPayByTag(-1, "pets", 2, note("pack"));
  EXPECT_THAT(calls(), ElementsAre("PaymentTav.doCharge(16)")) << "the first charge point pays for all";
  result("1");
  EXPECT_THAT(Journal::take(), ElementsAre("result -1 1 16 added", "pack paid 16 3"));
  // Puts three counts into one number: 1, 2 and 3 of the items 31, 32 and 33 give 123.
  EXPECT_EQ(count(31) * 100 + count(32) * 10 + count(33), 123);
  // Only charge point 16 with its price of 20 is counted. The 11 named beside the other two items
  // is not charged on top.
  EXPECT_EQ(payments().getChargeCount(), 20);
  EXPECT_EQ(PayRecords::GetPaySuccessTimes(16), 1);

  payments().StartLargePayment("pets", note("large"), "bank");
  EXPECT_THAT(calls("doCharge"), ElementsAre("PaymentTav.doCharge(16, bank)"));
  result("1");
  EXPECT_THAT(Journal::take(), ElementsAre("result -1 1 16 added", "large paid 16 1"));
  // The large payment brings the same pack again, so 3 and 3 make 6.
  EXPECT_EQ(count(33), 6);
}

TEST_F(PaymentManagerTest, AnUpgradeRaisesItsItemButNeverLowersIt) {
  items().UpgradeItemTo(ItemID::Role1, 2);
  // The offer for level 5 covers both wishes, which is why the callback reports 5. The item is
  // raised to the level wished for: from 2 to 4, and then left at 4 when 3 is paid for.
  for (int wish : {4, 3}) {
    payments().StartUpgrade(-1, wish, ItemID::Role1, note("upgrade"));
    result("1");
    EXPECT_THAT(Journal::take(), ElementsAre("result -1 1 15 added", "upgrade paid 15 5"));
    EXPECT_EQ(items().GetItem(ItemID::Role1)->Level(), 4);
  }
}

// He knows what he has paid for. When nobody waits any more, the tables know it.
TEST_F(PaymentManagerTest, AChargePointIsLeftToWhoeverPaysIt) {
  // The buyer named the charge point himself and is still waiting, so he hands out the goods: the
  // result is not marked "added" and no diamonds appear.
  payments().StartPayment(12, -999, note("charge"));
  result("1");
  EXPECT_THAT(Journal::take(), ElementsAre("result -999 1 12", "charge paid 12 0"));
  EXPECT_EQ(count(ItemID::Diamond), 0);

  payments().StartPayment(12, -999, note("charge"));
  step(5 * kMinute + 1, 1);
  // After the limit there is no one left to do so. The manager then delivers what the table lists
  // for charge point 12, which is 5 diamonds.
  result("1");
  EXPECT_THAT(Journal::take(), ElementsAre("charge unpaid -1 -1", "result -999 1 12 added"));
  EXPECT_EQ(count(ItemID::Diamond), 5);
}

// Whoever hears nothing tries again. Then both payments are answered.
TEST_F(PaymentManagerTest, ALateAnswerIsNotLostToTheNextPayment) {
  // Two results in a row without an open charge show the manager that this phone sends repeats.
  for (int repeated = 0; repeated < 2; ++repeated) result("2");
  payments().StartBuyItem(-1, ItemID::Diamond, 5, note("first"));
  step(5 * kMinute + 1, 1);
  payments().StartBuyItem(-1, ItemID::Coin, 100, note("second"));
  // The charge still waited for comes first, so this pays for the coins.
  result("1");
  EXPECT_EQ(count(ItemID::Coin), 100);
  // Coming right after the last result, this is taken for a repeat and not for the first payment's
  // answer.
  result("1");
  EXPECT_EQ(count(ItemID::Diamond), 0) << "this phone repeats itself";
  // After ten seconds the same result counts as a new one and settles the older charge. The last
  // one finds nothing left, and the sum stays at 100 and 5.
  step(10, 1);
  result("1");
  EXPECT_EQ(count(ItemID::Diamond), 5);
  step(10, 1);
  result("1");
  EXPECT_EQ(count(ItemID::Diamond) + count(ItemID::Coin), 105);
}

// Meanwhile an update leaves the charge point out, and whoever listens fails.
TEST_F(PaymentManagerTest, NothingKeepsPaidGoodsFromThePlayer) {
  DataFolder player;
  payments().StartBuyItem(-1, ItemID::Diamond, 5, note("shop"));
  // Replaces the table while the charge is open, so that point 12 is unknown when the result
  // comes. Its price of 5 is still counted below, so it cannot come from the new table.
  Files::write(PathConfig::getFilePath(ConfigType::XML, "chargeItems"),
               "<ArrayOfChargeConfig><chargeConfig chargeId='1'/></ArrayOfChargeConfig>");
  FileUtil::ReloadConfig("chargeItems");
  // An exception from a listener must be logged and stop there. If it got through, the paid
  // diamonds and the buyer's answer would be lost.
  PaymentManager::OnPayEvent->add(items(), [](bool) { throw std::runtime_error("no panel"); });
  PaymentManager::OnPayTriggerEvent->add(items(), [](bool, int) { throw std::runtime_error("no panel"); });
  result("1");
  EXPECT_THAT(Journal::take(), ElementsAre("result -1 1 12 added", "shop paid 12 5"));
  EXPECT_EQ(count(ItemID::Diamond), 5);
  EXPECT_EQ(payments().getChargeCount(), 5);
  EXPECT_THAT(logged(), Contains(HasSubstr("no panel")));
}

TEST_F(PaymentManagerTest, TellsWhenTheDeviceIsAsked) {
  PaymentManager::OnPayEvent->add(items(), [](bool begins) { Journal::note(begins ? "begins" : "ends"); });
  PaymentManager::OnPayTriggerEvent->add(
      items(), [](bool begins, int chargeId) { Journal::note(fmt::format("{} {}", begins, chargeId)); });
  payments().StartPayment(12, -1);
  result("4");
  // Both events close before the result is announced, so a waiting panel is gone by then. The
  // closing event has no charge point and gives -1.
  EXPECT_THAT(Journal::take(), ElementsAre("begins", "true 12", "false -1", "ends", "result -1 4 12"));

  payments().StartPayment(12, -1);
  step(5 * kMinute + 1, 1);
  EXPECT_THAT(Journal::take(), ElementsAre("begins", "true 12", "false -1", "ends"));
  // The limit has closed both events already. The late result must not close them a second time.
  result("1");
  EXPECT_THAT(Journal::take(), ElementsAre("result -1 1 12 added")) << "it had ended before";
}

TEST_F(PaymentManagerTest, AClosedPanelHearsNothing) {
  Object& panel = Object::create("panel");
  // The callback is tied to the panel, so it is dropped when the panel is destroyed. The diamonds
  // do not depend on it.
  payments().StartBuyItem(-1, ItemID::Diamond, 5, {panel, [](bool, int, int) { Journal::note("panel"); }});
  panel.destroyNow();
  result("1");
  EXPECT_THAT(Journal::take(), ElementsAre("result -1 1 12 added"));
  EXPECT_EQ(count(ItemID::Diamond), 5);
}

TEST_F(PaymentManagerTest, AGameThatCannotSaveTakesNoMoney) {
  DataFolder player;
  Preferences::open();
  {
    FullDisk disk;
    // A charge has to be stored before the device is asked, or a kill in between would lose paid
    // goods. When storing fails, the purchase is refused and the device hears nothing.
    EXPECT_FALSE(payments().StartBuyItem(-1, ItemID::Diamond, 5, note("shop")));
    EXPECT_THAT(Journal::take(), ElementsAre("shop unpaid -1 -1"));
    EXPECT_THAT(calls(), IsEmpty());
  }
  // With space on the disk again, a later save must not bring back the refused charge.
  stepFor(1.1f);
  EXPECT_TRUE(Charge::stored().empty());
  EXPECT_TRUE(payments().StartBuyItem(-1, ItemID::Diamond, 5, note("shop")));
  // The record lasts from the request to the result and then goes, so that the next start does not
  // deliver twice.
  EXPECT_EQ(Charge::stored().size(), 1u);
  result("1");
  EXPECT_TRUE(Charge::stored().empty());
  EXPECT_EQ(count(ItemID::Diamond), 5);
}

// Sets its own tables before start(), which the fixture above calls in its constructor.
struct CombinationTest : ServicesTest {};

// Its content lists the count first.
TEST_F(CombinationTest, ABundleBringsAllThatIsInIt) {
  // Three bundles give 3 times 2 diamonds and 3 times 500 of item 51. Item 51 has a similar
  // description but no combination tag, so it is not unpacked in turn. The unreadable x_3 is
  // logged and the other parts still arrive.
  table("items",
        R"(<ArrayOfItem><Item itemId="1"/><Item itemId="9" tag="combination" description="2_1+500_51+x_3"/>
    <Item itemId="51" description="2_1"/></ArrayOfItem>)");
  table("chargeItems", "<ArrayOfChargeConfig><chargeConfig chargeId='14' money='6'/></ArrayOfChargeConfig>");
  table("item_charge", R"(<ArrayOfChargeItemTmp><ChargeItemTmp id="1" type="1" itemId="9" content="9_3_14"/>
    </ArrayOfChargeItemTmp>)");
  start();
  PaymentManager::instance->StartBuyItem(-1, 9, 3);
  step();
  answer("JavaInterface", "handleResult", "1");
  EXPECT_EQ(count(9), 3) << "the bundles themselves";
  EXPECT_EQ(count(ItemID::Diamond), 6);
  EXPECT_EQ(count(51), 1500);
  EXPECT_THAT(logged(), Contains(HasSubstr("x_3")));
}

// Stands for a phone whose device description has no payment class at all.
struct PhoneWithoutPaymentsTest : ServicesTest {};

TEST_F(PhoneWithoutPaymentsTest, SaysSoAtOnce) {
  device("Payment", "<device class='com.tavr.Radio'/>");
  start();
  logged();
  // The second press shows that the first refusal left no payment open and that the reason is
  // logged again.
  for (int press = 0; press < 2; ++press) {
    bool isAsked = PaymentManager::instance->StartBuyItem(
        -1, ItemID::Diamond, 70, PaymentManager::CallBack_Void_BII([](bool isPaid, int, int) {
          Journal::note(isPaid ? "paid" : "unpaid");
        }));
    EXPECT_FALSE(isAsked);
    EXPECT_THAT(Journal::take(), ElementsAre("unpaid"));
    EXPECT_THAT(logged(), Contains(HasSubstr("the device cannot charge anything")));
  }
}

}  // namespace
