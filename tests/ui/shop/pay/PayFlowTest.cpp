#include "ui/shop/pay/PayFlow.h"

#include "services/prices/PayConfigManager.h"
#include "tests/support/ServicesTest.h"

namespace {

constexpr int kFragment = 51, kRole = 101;

// Something that can be unlocked at a price.
struct Thing : IPayData {
  explicit Thing(int price) : price(price) {}
  int price;
  std::shared_ptr<Item> Iitem() const override { return ItemManager::instance->GetItem(kRole); }
  void dealSuccess(DealReason, int) override { Journal::note("applied"); }
  int getPayConfigIDUnlock() const override { return price; }
  int getPayConfigIDUpgradeByLevel(int) const override { return price; }
  int getPayConfigIDQuickReborn() const override { return price; }
  int getPayConfigIDQuickUpgrade() const override { return price; }
  int getMaxLevel() const override { return 5; }
  int getMinLevel() const override { return 1; }
  bool isGet() const override { return Iitem()->Count() > 0; }
  int getRebornMaxCount() const override { return 0; }
};

struct PayFlowTest : ServicesTest {
  PayFlowTest() {
    device("Payment", R"(<device class="com.tavr.PaymentSdkV2.PaymentTav">
      <method name="onCreate"/><method name="getPcardType" text=""/><method name="doCharge"/></device>)");
    table(
        "items",
        R"(<ArrayOfItem><Item itemId="1"/><Item itemId="2"/><Item itemId="51"/><Item itemId="101"/></ArrayOfItem>)");
    table("pay_config", R"(<ArrayOfPayConfigItem>
      <PayConfigItem id="1" buyInFragmentId="-1"/>
      <PayConfigItem id="2" priceInCoin="100" priceInLess="1000" buyInFragmentId="-1"/>
      <PayConfigItem id="3" priceInDiamond="20" priceInMoney="6" buyInFragmentId="51" priceInFragment="10"/>
      <PayConfigItem id="4" priceInMoney="6" buyInFragmentId="-1"/>
      <PayConfigItem id="5" buyInFragmentId="51" priceInFragment="10"/>
      <PayConfigItem id="6" priceInCoin="5000" priceInLess="1000" buyInFragmentId="-1"/></ArrayOfPayConfigItem>)");
    table("chargeItems",
          R"(<ArrayOfChargeConfig><chargeConfig chargeId="7" money="6"/></ArrayOfChargeConfig>)");
    table("item_charge", R"(<ArrayOfChargeItemTmp>
      <ChargeItemTmp id="1" itemId="2" type="1" content="2_1000_7"/>
      <ChargeItemTmp id="2" itemId="101" type="1" content="101_1_7"/></ArrayOfChargeItemTmp>)");
    start();
    PayConfigManager::instance->Initialize();
    logged();
  }

  static void give(int item, int count) { ItemManager::instance->AddItem(item, count); }

  void buy(int price) {
    GameHelper::dealPay(std::make_shared<Thing>(price), DealReason::Unlock, PayPosCustom::选人界面,
                        {[](bool isPaid) { Journal::note(isPaid ? "yes" : "no"); }, false});
  }
  static void answer(int code) {
    step();
    ServicesTest::answer("JavaInterface", "handleResult", fmt::format("{}", code));
  }
};

// Price, what the player holds, what the device says to a payment (0: it is not asked), what is left, and what the caller hears.
TEST_F(PayFlowTest, EachPriceIsPaidInItsOrder) {
  constexpr int kPaid = 1, kCancelled = -9;
  const struct {
    int price, coins, diamonds, fragments, device;
    int coinsLeft, diamondsLeft, fragmentsLeft;
    std::vector<std::string> heard;
  } cases[] = {
      {1, 5, 5, 5, 0, 5, 5, 5, {"applied", "yes"}},
      {2, 150, 0, 0, 0, 50, 0, 0, {"applied", "yes"}},
      {2, 50, 900, 0, kPaid, 950, 900, 0, {"applied", "yes"}},
      {2, 50, 0, 0, kCancelled, 50, 0, 0, {"no"}},
      {3, 0, 50, 10, 0, 0, 50, 0, {"applied", "yes"}},
      {3, 0, 50, 9, 0, 0, 30, 9, {"applied", "yes"}},
      {3, 0, 0, 0, kPaid, 0, 0, 0, {"applied", "yes"}},
      {4, 500, 500, 0, kPaid, 500, 500, 0, {"applied", "yes"}},
      {4, 500, 500, 0, 2, 500, 500, 0, {"no"}},
      {5, 500, 500, 9, 0, 500, 500, 9, {"no"}},
      {6, 50, 0, 0, kPaid, 1050, 0, 0, {"no"}},
      {99, 500, 0, 0, 0, 500, 0, 0, {"no"}},
  };
  for (const auto& c : cases) {
    SCOPED_TRACE(fmt::format("price {} with {} coins, {} diamonds, {} fragments, device {}", c.price, c.coins,
                             c.diamonds, c.fragments, c.device));
    for (auto [item, held] :
         {std::pair(2, c.coins), std::pair(1, c.diamonds), std::pair(kFragment, c.fragments)})
      give(item, held - count(item));
    Journal::take();
    buy(c.price);
    if (c.device) answer(c.device);
    EXPECT_EQ(Journal::take(), c.heard);
    EXPECT_EQ(count(2), c.coinsLeft);
    EXPECT_EQ(count(1), c.diamondsLeft);
    EXPECT_EQ(count(kFragment), c.fragmentsLeft);
    EXPECT_TRUE(PaymentManager::instance->CheckCanPay());
  }
}

TEST_F(PayFlowTest, PurchaseThatWaitsForMoneyIsNotTouchedByAnotherOne) {
  give(2, 100);
  buy(4);
  buy(2);
  EXPECT_THAT(Journal::take(), testing::ElementsAre("applied", "yes")) << "for coins, meanwhile";
  buy(4);
  EXPECT_THAT(Journal::take(), testing::ElementsAre("no")) << "one payment at a time";
  answer(1);
  EXPECT_THAT(Journal::take(), testing::ElementsAre("applied", "yes"));
  EXPECT_EQ(count(2), 0);
}

TEST_F(PayFlowTest, ShopOpensInPlaceOfAPayment) {
  GameHelper::SetOpenShopCallback(Callback<ItemID::Id>([](ItemID::Id currency) {
    Journal::note(fmt::format("shop {}", int(currency)));
  }));
  buy(2);
  EXPECT_THAT(Journal::take(), testing::ElementsAre("no", "shop 2"));
}

}  // namespace
