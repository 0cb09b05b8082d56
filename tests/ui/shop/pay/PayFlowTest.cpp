/*
 * Runs purchases through GameHelper::dealPay with a small set of tables and a device that answers
 * on demand. A price is settled at once from what the player holds, or leads to a payment that
 * stays open until the device sends its code. Then the thing gets dealSuccess() and after it the
 * caller hears yes, or the caller hears only no. Both write to the Journal, so the tests can
 * compare the order of events as well as the items left.
 */
#include "ui/shop/pay/PayFlow.h"

#include "services/logs/LogSender.h"
#include "services/prices/PayConfigManager.h"
#include "tests/support/ServicesTest.h"
#include "ui/shop/pay/MissionOrderCensor.h"

namespace {

using testing::ElementsAre;

constexpr int kFragment = 51, kRole = 101;

// Something that can be unlocked, raised and evolved, all at one price.
struct Thing : IPayData, ICommonPay {
  explicit Thing(int price, int item = kRole) : price(price), item(item) {}
  int price, item;
  std::shared_ptr<Item> Iitem() const override { return ItemManager::instance->GetItem(item); }
  // Only notes the call and changes no item. Whatever the counts show afterwards was done by the
  // payment code.
  void dealSuccess(DealReason reason, int toLevel) override {
    Journal::note(fmt::format("{} to level {}", kDone[int(reason)], toLevel));
  }
  int getPayConfigIDUnlock() const override { return price; }
  int getPayConfigIDUpgradeByLevel(int) const override { return price; }
  int getPayConfigIDQuickReborn() const override { return price; }
  int getPayConfigIDQuickUpgrade() const override { return price; }
  int getPayConfigIDEvolution() const override { return price; }
  int getPayConfigIDSuperEvolution() const override { return price; }
  // The levels expected below come from these limits: a quick upgrade leads to 5, an evolution to
  // 6 and a super evolution to 11.
  int getMaxLevel() const override { return 5; }
  int getMinLevel() const override { return 1; }
  int getEvolutionMaxLevel() const override { return 6; }
  int getSuperEvolutionMaxLevel() const override { return 11; }
  // Goes by the real item count, so a payment that delivers the role turns the next purchase from
  // an unlock into an upgrade.
  bool isGet() const override { return Iitem()->Count() > 0; }
  int getRebornMaxCount() const override { return 0; }
  std::string getPropertyInfor(int, int) const override { return ""; }
  std::string getGradeSpriteName() const override { return ""; }
  // For the purchase of all skills this is the number that ends up in the record for charge 3.
  int showIndex = 0;
  int getShowIndex() const override { return showIndex; }
  std::string Desc() const override { return ""; }

  // Indexed by the value of DealReason, so the order has to match the enum.
  static constexpr const char* kDone[] = {
      "unlocked", "all unlocked", "raised",  "quickly raised",
      "other",    "intelligent",  "evolved", "super-evolved"};
};

struct PayFlowTest : ServicesTest {
  PayFlowTest() {
    device("Payment", R"(<device class="com.tavr.PaymentSdkV2.PaymentTav">
      <method name="onCreate"/><method name="getPcardType" text=""/><method name="doCharge"/></device>)");
    table(
        "items",
        R"(<ArrayOfItem><Item itemId="1"/><Item itemId="2"/><Item itemId="51"/><Item itemId="101"/><Item itemId="201"/>
          <Item itemId="850" tag="equipment"/><Item itemId="851" tag="equipment"/><Item itemId="852" tag="equipment"/></ArrayOfItem>)");
    // Price 8 names fragment 0 without a price in fragments and has to work like one that takes
    // none. Price 99, which a test asks for, is left out on purpose.
    table("pay_config", R"(<ArrayOfPayConfigItem>
      <PayConfigItem id="1" buyInFragmentId="-1"/>
      <PayConfigItem id="2" priceInCoin="100" priceInLess="1000" buyInFragmentId="-1"/>
      <PayConfigItem id="3" priceInDiamond="20" priceInMoney="6" buyInFragmentId="51" priceInFragment="10"/>
      <PayConfigItem id="4" priceInMoney="6" buyInFragmentId="-1"/>
      <PayConfigItem id="5" buyInFragmentId="51" priceInFragment="10"/>
      <PayConfigItem id="6" priceInCoin="5000" priceInLess="1000" buyInFragmentId="-1"/>
      <PayConfigItem id="7" priceInCoin="100" priceInDiamond="20" priceInLess="1000" buyInFragmentId="-1"/>
      <PayConfigItem id="8" priceInCoin="100" priceInMoney="6" buyInFragmentId="0"/>
      <PayConfigItem id="9" priceInCoin="100" priceInLess="1000" buyInFragmentId="51" priceInFragment="10"/></ArrayOfPayConfigItem>)");
    // These charges cost the same, so a test can tell them apart only by what item_charge sells
    // through them.
    table("chargeItems",
          R"(<ArrayOfChargeConfig><chargeConfig chargeId="7" money="6"/><chargeConfig chargeId="8" money="6"/>
            <chargeConfig chargeId="9" money="6"/><chargeConfig chargeId="10" money="6"/></ArrayOfChargeConfig>)");
    // An entry is item, number and charge: "2_1000_7" sells 1000 coins through charge 7. Rows of
    // type 1 sell items, those of type 2 upgrades and those of type 3 quick upgrades.
    table("item_charge", R"(<ArrayOfChargeItemTmp>
      <ChargeItemTmp id="1" itemId="2" type="1" content="2_1000_7,2_9000_10"/>
      <ChargeItemTmp id="2" itemId="101" type="1" content="101_1_7"/>
      <ChargeItemTmp id="3" itemId="201" type="1" content="201_1_10"/>
      <ChargeItemTmp id="4" type="2" content="101_5_8,101_15_10"/>
      <ChargeItemTmp id="5" type="3" content="101_1_9"/></ArrayOfChargeItemTmp>)");
    start();
    PayConfigManager::instance->Initialize();
    // Drops what was logged during the start, so that a test finds only its own messages.
    logged();
  }

  static void give(int item, int count) { ItemManager::instance->AddItem(item, count); }

  static GameHelper::Paid hear() {
    return {[](bool isPaid) { Journal::note(isPaid ? "yes" : "no"); }, false};
  }
  static void buy(int price, DealReason reason = DealReason::Unlock) {
    GameHelper::dealPay(std::make_shared<Thing>(price), reason, PayPosCustom::选人界面, hear());
  }
  static void answer(int code) {
    step();
    ServicesTest::answer("JavaInterface", "handleResult", fmt::format("{}", code));
  }
};

// Price, what the player holds, what the device says to a payment (0: it is not asked), what is left, and whether the player gets
// the thing. The caller hears the same.
TEST_F(PayFlowTest, EachPriceIsPaidInItsOrder) {
  // Only the first of these codes delivers anything. The others must leave the player with what he
  // had.
  constexpr int kPaid = 1, kFailed = 2, kNoResult = -1, kCancelled = -9, kRefused = 4;
  // Fragments are tried first, then coins, then diamonds, and money last. For price 2 with 50
  // coins the player buys 1000 and keeps 50 + 1000 - 100 = 950. For price 6 a thousand would not
  // reach 5000, so he buys 9000 and keeps 50 + 9000 - 5000 = 4050.
  const struct {
    int price, coins, diamonds, fragments, device;
    int coinsLeft, diamondsLeft, fragmentsLeft;
    bool isBought;
  } cases[] = {
      // Free.
      {1, 5, 5, 5, 0, 5, 5, 5, true},
      // 100 coins. Missing ones are bought by the thousand, once, or more where that is too little.
      {2, 150, 0, 0, 0, 50, 0, 0, true},
      {2, 50, 900, 0, kPaid, 950, 900, 0, true},
      {2, 50, 0, 0, kCancelled, 50, 0, 0, false},
      {2, 50, 0, 0, kFailed, 50, 0, 0, false},
      {6, 50, 0, 0, kPaid, 4050, 0, 0, true},
      // 10 fragments, 20 diamonds or 6 yuan.
      {3, 0, 50, 10, 0, 0, 50, 0, true},
      {3, 0, 50, 9, 0, 0, 30, 9, true},
      {3, 0, 19, 9, kPaid, 0, 19, 9, true},
      {3, 0, 19, 9, kRefused, 0, 19, 9, false},
      // 6 yuan.
      {4, 500, 500, 0, kPaid, 500, 500, 0, true},
      {4, 500, 500, 0, kFailed, 500, 500, 0, false},
      {4, 500, 500, 0, kNoResult, 500, 500, 0, false},
      // 10 fragments.
      {5, 0, 0, 10, 0, 0, 0, 0, true},
      {5, 500, 500, 9, 0, 500, 500, 9, false},
      // 100 coins and 20 diamonds: diamonds never stand in for coins.
      {7, 100, 20, 0, 0, 0, 20, 0, true},
      {7, 50, 20, 0, kPaid, 950, 20, 0, true},
      {7, 50, 20, 0, kCancelled, 50, 20, 0, false},
      // 100 coins or 6 yuan.
      {8, 100, 0, 0, 0, 0, 0, 0, true},
      {8, 99, 0, 0, kPaid, 99, 0, 0, true},
      {8, 99, 0, 0, kCancelled, 99, 0, 0, false},
      // 10 fragments or 100 coins.
      {9, 100, 0, 10, 0, 100, 0, 0, true},
      {9, 100, 0, 9, 0, 0, 0, 9, true},
      // There is no such price.
      {99, 500, 0, 0, 0, 500, 0, 0, false},
  };
  for (const auto& c : cases) {
    SCOPED_TRACE(fmt::format("price {} with {} coins, {} diamonds, {} fragments, device {}", c.price, c.coins,
                             c.diamonds, c.fragments, c.device));
    // Adds the difference, which may be negative, because the items left by the case before are
    // still there.
    for (auto [item, held] :
         {std::pair(2, c.coins), std::pair(1, c.diamonds), std::pair(kFragment, c.fragments)})
      give(item, held - count(item));
    Journal::take();
    buy(c.price);
    if (c.device) answer(c.device);
    std::vector<std::string> bought{"unlocked to level 1", "yes"}, refused{"no"};
    EXPECT_EQ(Journal::take(), c.isBought ? bought : refused);
    EXPECT_EQ(count(2), c.coinsLeft);
    EXPECT_EQ(count(1), c.diamondsLeft);
    EXPECT_EQ(count(kFragment), c.fragmentsLeft);
    // Whatever the outcome, no payment may stay open, or the next case could not start one.
    EXPECT_TRUE(PaymentManager::instance->CheckCanPay());
  }
}

TEST_F(PayFlowTest, PurchaseThatWaitsForMoneyIsNotTouchedByAnotherOne) {
  give(2, 100);
  buy(4);
  // Paid with the 100 coins at once, while the payment for the first purchase stays open. The
  // answer further down must still reach that first purchase.
  buy(2);
  EXPECT_THAT(Journal::take(), ElementsAre("unlocked to level 1", "yes")) << "for coins, meanwhile";
  buy(4);
  EXPECT_THAT(Journal::take(), ElementsAre("no")) << "one payment at a time";
  answer(1);
  EXPECT_THAT(Journal::take(), ElementsAre("unlocked to level 1", "yes"));
  EXPECT_EQ(count(2), 0);
}

// What the device charges for, and what the player has then. The thing is on level 3.
TEST_F(PayFlowTest, TheReasonDecidesWhatIsCharged) {
  constexpr int kMoney = 4;
  ItemManager::instance->UpgradeItemTo(kRole, 3);
  // An upgrade or evolution is logged one above the level it leads to, as 5 for a raise to 4. The
  // quick upgrade is logged with the present level, 3.
  const struct {
    DealReason reason;
    const char *charge, *done;
    int loggedLevel;
  } cases[] = {
      {DealReason::Intelligent, "(7)", "unlocked to level 1", 1},
      {DealReason::Intelligent, "(8)", "raised to level 4", 5},  // the payment has delivered it
      {DealReason::QuickUpgrade, "(9)", "quickly raised to level 5", 3},
      {DealReason::Evolution, "(10)", "evolved to level 6", 7},
      {DealReason::SuperEvolution, "(10)", "super-evolved to level 11", 12},
  };
  for (const auto& c : cases) {
    // Empties the list of device calls, so that the one found below belongs to this purchase.
    calls();
    buy(kMoney, c.reason);
    EXPECT_EQ(LogSender::LastPayInfo().level, c.loggedLevel) << c.done;
    EXPECT_THAT(calls("doCharge"), ElementsAre(testing::HasSubstr(c.charge))) << c.done;
    answer(1);
    EXPECT_THAT(Journal::take(), ElementsAre(c.done, "yes"));
  }
  GameHelper::dealPay(
      std::make_shared<Thing>(0), DealReason::UnlockAll, PayPosCustom::技能界面, kMoney, 1, hear());
  EXPECT_THAT(calls("doCharge"), ElementsAre(testing::HasSubstr("(10)")))
      << "all skills have an item of their own";
  answer(1);
  EXPECT_THAT(Journal::take(), ElementsAre("all unlocked to level 1", "yes"));
  // Price 1 is free, so the refusal comes from the reason and not from a lack of money.
  buy(1, DealReason::Other);
  EXPECT_THAT(Journal::take(), ElementsAre("no")) << "it has no price of its own";
}

// The device may deliver an order at the next start, and then names only its charge.
TEST_F(PayFlowTest, APaymentIsNotedUntilItIsRefused) {
  Saved<int>& noted = MissionOrderCensor::RecordForCharge3;
  auto buySkills = [](int role) {
    auto thing = std::make_shared<Thing>(0);
    thing->showIndex = role;
    GameHelper::dealPay(thing, DealReason::UnlockAll, PayPosCustom::技能界面, 4, 1, {});
  };
  buySkills(2);
  EXPECT_EQ(noted, 2);
  buySkills(3);
  // The purchase that was turned away must not overwrite the note, since the open payment for role
  // 2 still depends on it.
  EXPECT_EQ(noted, 2) << "one payment at a time";
  answer(1);
  buySkills(4);
  EXPECT_EQ(noted, 4);
  answer(-9);
  // A refusal brings back the note from before this purchase, which is 2 because the paid one was
  // kept.
  EXPECT_EQ(noted, 2);
}

TEST_F(PayFlowTest, MoneyForAnEvolutionBuysTheNextWeaponOfTheLine) {
  // Even 852 leads to 851 and 852, so the result depends on the line and not on the weapon given.
  // An item outside the line comes back unchanged.
  const std::tuple<int, int, int> cases[] = {
      {850, 851, 852}, {851, 851, 852}, {852, 851, 852}, {kRole, kRole, kRole}};
  for (auto [item, evolved, superEvolved] : cases) {
    EXPECT_EQ(GameHelper::SwitchEqumentEvolutionID(item), evolved) << item;
    EXPECT_EQ(GameHelper::SwitchEqumentSupEvolutionID(item), superEvolved) << item;
  }
}

TEST_F(PayFlowTest, APlainItemComesOnceHoweverItIsPaid) {
  give(2, 300);
  logged();
  // Without a callback the purchase stops with a message in the log, before any coins are taken.
  GameHelper::dealPay(201, 2, PayPosCustom::商店界面, {}, 1);
  EXPECT_THAT(logged(), ElementsAre(testing::HasSubstr("callback 不能为空----")));
  EXPECT_EQ(count(2), 300);
  constexpr int kCoins = 2, kMoney = 4;
  GameHelper::dealPay(201, kCoins, PayPosCustom::商店界面, hear(), 1);
  EXPECT_EQ(count(201), 1);
  EXPECT_EQ(count(2), 200);
  GameHelper::dealPay(201, kMoney, PayPosCustom::商店界面, hear(), 1);
  // The second one is for money and may not arrive before the device has answered.
  EXPECT_EQ(count(201), 1);
  answer(1);
  EXPECT_EQ(count(201), 2);
  EXPECT_EQ(count(2), 200);
  EXPECT_THAT(Journal::take(), ElementsAre("yes", "yes"));
}

// While the phone asks, the player finds coins, or reaches the same step in another way.
TEST_F(PayFlowTest, NobodyPaysTwice) {
  constexpr int kCoinsOrMoney = 8, kCoins = 2;
  give(2, 99);
  buy(kCoinsOrMoney);
  // He now has 199 coins, enough for the price of 100, but the purchase is already being paid with
  // money. The coins must stay.
  give(2, 100);
  answer(1);
  EXPECT_THAT(Journal::take(), ElementsAre("unlocked to level 1", "yes"));
  EXPECT_EQ(count(2), 199);

  // Leaves 49 coins, too few for 100, so this purchase first asks the device for 1000 more.
  give(2, -150);
  buy(kCoins);
  // The role arrives from elsewhere while the phone asks. The coins are delivered, 49 + 1000 =
  // 1049, but the 100 for the role are not taken.
  give(kRole, 1);
  answer(1);
  EXPECT_THAT(Journal::take(), ElementsAre("no"));
  EXPECT_EQ(count(2), 1049) << "the coins that he has bought are his";
}

TEST_F(PayFlowTest, ShopOpensInPlaceOfAPayment) {
  // With this callback set, a lack of coins leads to the shop instead of the device. The buyer
  // hears no first, and then the shop is opened for the missing currency, item 2.
  GameHelper::SetOpenShopCallback(Callback<ItemID::Id>([](ItemID::Id currency) {
    Journal::note(fmt::format("shop {}", int(currency)));
  }));
  buy(2);
  EXPECT_THAT(Journal::take(), ElementsAre("no", "shop 2"));
}

}  // namespace
