// What stands between a press on a price and the device: nobody pays without having read what for.
#include "ui/shop/pay/PaymentQuestion.h"

#include "engine/device/DeviceMessages.h"
#include "services/payment/Charge.h"
#include "services/payment/PayCodes.h"
#include "services/payment/PaymentManager.h"
#include "tests/support/Tips.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/shop/buttons/PriceManager.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/pay/Catalogue.h"
#include "ui/shop/pay/MissionOrderCensor.h"
#include "ui/shop/pay/OnStartPayListenerImpl.h"
#include "ui/shop/pay/PayFlow.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

// Each test starts a purchase, answers the question with agreeToPay or in some other way, and then
// lets the phone reply through answer(). What the buyer was told is read from the Journal, what
// reached the device from the calls of StandInDevice, and what was delivered from the item counts.
// The constructor adds the PriceManager whose Instance one of the tests switches to Chinese
// prices.
struct PaymentQuestionTest : FlowTest {
  PaymentQuestionTest() { Object::create("prices").add<PriceManager>(); }

  static PaymentManager& payments() { return *PaymentManager::instance; }
  // Writes one word for each call, so Journal::take shows how often the buyer was told as well as
  // what.
  static PaymentManager::CallBack_Void_BII note() {
    return PaymentManager::CallBack_Void_BII([](bool isPaid, int, int) {
      Journal::note(isPaid ? "paid" : "unpaid");
    });
  }
  static void buyDiamonds() {
    payments().StartBuyItem(-1, ItemID::Diamond, 70, note());
    step(2);
  }
  // Takes the recorded calls away with it: a second call sees only what has been charged since the
  // first.
  static bool isDeviceAsked() {
    auto calls = StandInDevice::takeCalls();
    return std::ranges::any_of(
        calls, [](const std::string& call) { return call.find("doCharge") != call.npos; });
  }
  // The code goes the way a reply of the phone goes, and two steps follow so that its effects can
  // be checked at once. In these tests "1" means paid and "-9" cancelled.
  static void answer(const char* code) {
    DeviceMessages::send("JavaInterface", "handleResult", code);
    step(2);
  }
  // The text stands in one of two labels, depending on the form of the question. The one beside an
  // item is read only if the plain one is empty.
  static std::string question() {
    std::string plain = text("PaymentQuestion/Plate/Info/m_labelInfo");
    return plain.empty() ? text("PaymentQuestion/Plate/Item/m_labelInfoItem") : plain;
  }
};

TEST_F(PaymentQuestionTest, ItNamesWhatTheChargePointTakesAndGives) {
  // The question has to name what is really charged and given, not what was asked for: a wish for
  // 9000 coins becomes a pack of 10000 for 6 yuan.
  const struct {
    std::function<void()> buy;
    const char* question;
  } cases[] = {
      {[] { payments().StartBuyItem(-1, ItemID::Coin, 9000); }, "金币不足，是否花费6元购买\n10000金币"},
      {[] { payments().StartBuyItem(PayCodes::PAY_SHOP, ItemID::Coin, 10000); },
       "点击即为二次确认,花费6元购买10000金币"},
      {[] { payments().StartPayByTag(-1, "petgift", 1); }, "点击即为二次确认,花费12元购买精灵礼包"},
      {[] { payments().StartLargePayment(22, {}, "bank"); }, "点击即为二次确认,花费30元购买VIP"},
      {[] {
         GameHelper::dealPay(
             PackageManager::instance->getPackage(128), DealReason::Unlock, PayPosCustom::None, {});
       },
       "点击即为二次确认,花费0.1元购买一角礼包"},
  };
  // The device is looked at before and after the yes, so a charge that comes too early is noticed
  // as well. The cancelling at the end closes the charge, as an open one would stand in the way of
  // the next case.
  for (const auto& c : cases) {
    c.buy();
    EXPECT_EQ(question(), c.question);
    EXPECT_FALSE(isDeviceAsked());
    agreeToPay();
    EXPECT_TRUE(isDeviceAsked()) << c.question;
    answer("-9");
  }

  PriceManager::Instance->IsChinesePrice = true;
  // Some prices have words of their own, and the unit is part of them: 0.1 turns into 一角钱 without
  // 元. A price such as 2.5 keeps its digits.
  const std::pair<const char*, const char*> prices[] = {
      {"12", "十二元"}, {"0.1", "一角钱"}, {"2.5", "2.5元"}};
  for (auto [price, words] : prices)
    EXPECT_EQ(OnStartPayListenerImpl::HandleMsg(fmt::format("点击即为二次确认,花费{}元购买VIP", price)),
              fmt::format("点击即为二次确认,花费{}购买VIP", words));
}

TEST_F(PaymentQuestionTest, WhateverIsNoYesEndsThePurchaseAtOnce) {
  enter("Run");
  // The confirm key is among them: pressed while the question is open, it counts as a no and does
  // not charge.
  const std::pair<const char*, std::function<void()>> ways[] = {
      {"no", [] { tap("PaymentQuestion/Plate/m_buttonCancel"); }},
      {"closed", [] { tap("PaymentQuestion/Plate/Close"); }},
      {"the back key", [] { press(kBack); }},
      {"a double press", [] { press(kConfirm); }},
      {"all panels hidden", [] { UIManager::instance->HidePanels(); }},
      {"another scene", [] { facade().GotoMenuScene(WQUIInterface::kActivities); }},
  };
  for (const auto& [name, way] : ways) {
    SCOPED_TRACE(name);
    buyDiamonds();
    EXPECT_FALSE(game->isRunning) << "the fight waits";
    EXPECT_FALSE(payments().CheckCanPay());
    stepFor(0.5f);
    way();
    EXPECT_THAT(Journal::take(), ElementsAre("unpaid"));
    EXPECT_TRUE(payments().CheckCanPay());
    // Going to another scene leaves the fight, so only the other ways have to set it running
    // again.
    EXPECT_TRUE(game->isRunning || name == std::string("another scene"));
    EXPECT_FALSE(isDeviceAsked());
  }
}

TEST_F(PaymentQuestionTest, WhileItIsOpenNothingElseIsBought) {
  int diamonds = count(ItemID::Diamond), coins = count(ItemID::Coin);
  buyDiamonds();
  agreeToPay();
  // After 301 seconds without a reply the buyer is told "unpaid" and may buy again, but the charge
  // itself is not forgotten, as the late answer below shows.
  step(1, 301);  // the phone says nothing, so the player tries something else
  EXPECT_THAT(Journal::take(), ElementsAre("unpaid"));
  payments().StartBuyItem(-1, ItemID::Coin, 10000, note());
  // Refused because the question about coins is open. The one "unpaid" in the Journal belongs to
  // this refusal; the coins have no result yet.
  EXPECT_FALSE(payments().StartBuyItem(-1, ItemID::Diamond, 70, note()));
  EXPECT_THAT(Journal::take(), ElementsAre("unpaid"));
  answer("1");
  EXPECT_EQ(count(ItemID::Diamond), diamonds + 70) << "it belongs to the payment before";
  EXPECT_EQ(count(ItemID::Coin), coins);
  EXPECT_TRUE(widget("PaymentQuestion")) << "it closes by itself alone";
  agreeToPay();
  EXPECT_FALSE(widget("PaymentQuestion"));
  step(1, 10);
  // The same code as before, but the diamonds are settled, so now it pays for the coins: their
  // buyer hears "paid" and 10000 arrive.
  answer("1");
  EXPECT_THAT(Journal::take(), ElementsAre("paid"));
  EXPECT_EQ(count(ItemID::Coin), coins + 10000);
}

// The phone has said nothing for minutes, so the player asks for the same once more. Then it says that the first one is paid.
TEST_F(PaymentQuestionTest, NobodyPaysForWhatCameWhileHeWasAsked) {
  constexpr int kOncePerPlayer = 126;
  auto package = PackageManager::instance->getPackage(kOncePerPlayer);
  auto buy = [&] {
    GameHelper::dealPay(
        package, DealReason::Unlock, PayPosCustom::None, GameHelper::Paid([](bool) {}, false));
    step(2);
  };
  buy();
  agreeToPay();
  step(1, 301);
  buy();
  // The first charge is paid while the second question is open, so the package is already owned
  // when the player says yes to it.
  answer("1");
  EXPECT_TRUE(package->isGet());
  // Only empties the list of calls. The first charge is still in it and would otherwise be taken
  // for a second one after the next yes.
  isDeviceAsked();
  agreeToPay();
  EXPECT_FALSE(isDeviceAsked());
  EXPECT_TRUE(payments().CheckCanPay());
}

// Late orders and gifts can bring the same under another name.
TEST_F(PaymentQuestionTest, NorForWhatCameInParts) {
  constexpr int kSet = 1500, kOfSet = 600, kAllWings = 121;
  auto role = RoleManager::instance->getRoleAttr(0);
  // With no coins or diamonds left, nothing below can be paid for out of the player's own stock.
  ItemManager::instance->UseItem(ItemID::Coin, count(ItemID::Coin));
  ItemManager::instance->UseItem(ItemID::Diamond, count(ItemID::Diamond));
  // In each case the thing arrives by another road than the purchase: the set 1500 through its
  // part 600, package 121 through the wings 4000 to 4004 one by one, the skills through a direct
  // dealSuccess. A comparison of the bought id alone would not notice the first two.
  const struct {
    const char* name;
    std::function<void()> buy, arrive;
  } cases[] = {
      {"one thing of a set",
       [] { GameHelper::dealPay(Catalogue::find(kSet), DealReason::Unlock, PayPosCustom::None, {}); },
       [] { Charge::give(kOfSet, 1); }},
      {"all that is in a package",
       [] { GameHelper::dealPay(Catalogue::find(kAllWings), DealReason::Unlock, PayPosCustom::None, {}); },
       [] {
         for (int wings = 4000; wings <= 4004; ++wings) Charge::give(wings, 1);
       }},
      {"all skills",
       [role] {
         GameHelper::dealPay(
             role, DealReason::UnlockAll, PayPosCustom::None, role->unlockSkillPayConfigId, 1, {});
       },
       [role] { role->dealSuccess(DealReason::UnlockAll, 1); }},
  };
  for (const auto& [name, buy, arrive] : cases) {
    SCOPED_TRACE(name);
    buy();
    step(2);
    // Has to come between the question and the yes, since what the player owns must be looked at
    // again at the moment he agrees.
    arrive();
    agreeToPay();
    EXPECT_FALSE(isDeviceAsked());
  }
}

TEST_F(PaymentQuestionTest, WhoeverHasEnoughWhenHeAgreesPaysWithThat) {
  auto role = RoleManager::instance->getRoleAttr(0);
  int level = role->Iitem()->Level();
  ItemManager::instance->UseItem(ItemID::Coin, count(ItemID::Coin));
  GameHelper::dealPay(role, DealReason::Upgrade, PayPosCustom::None, {});
  EXPECT_THAT(question(), HasSubstr("金币不足"));
  ItemManager::instance->AddItem(ItemID::Coin, 5000);  // a late order
  // The question was about money, but the yes finds 5000 coins. They pay for the upgrade: the
  // level rises by one, some coins are gone and the device hears nothing.
  agreeToPay();
  EXPECT_FALSE(isDeviceAsked());
  EXPECT_EQ(role->Iitem()->Level(), level + 1);
  EXPECT_LT(count(ItemID::Coin), 5000);
}

// The phone says nothing, and the player wants to go on.
TEST_F(PaymentQuestionTest, WhoWaitsNoLongerFightsOnAndGetsWhatHePaidFor) {
  enter("Run");
  int diamonds = count(ItemID::Diamond);
  buyDiamonds();
  agreeToPay();
  // About a minute of waiting, far less than the 301 seconds of the tests above. The fight still
  // stands still, but the waiting view can now be closed by hand.
  step(2, 31);
  EXPECT_FALSE(game->isRunning);
  widget("IAPWaittingView/Plate/m_closeButton")->get<Button>()->click();
  EXPECT_TRUE(game->isRunning);
  EXPECT_THAT(Journal::take(), ElementsAre("unpaid"));
  // Closing the view ended the waiting, not the charge. A new purchase is therefore refused with a
  // tip and its own "unpaid", and the answer that follows still brings the 70 diamonds of the
  // first.
  buyDiamonds();
  EXPECT_EQ(lastTip(), "正在等待支付结果……");
  EXPECT_THAT(Journal::take(), ElementsAre("unpaid"));
  answer("1");
  EXPECT_EQ(count(ItemID::Diamond), diamonds + 70);
}

// The device delivers an order for the thing that was charged last, not for one that was only asked about.
TEST_F(PaymentQuestionTest, NothingIsNotedBeforeThePlayerAgrees) {
  constexpr int kMoney = 4;
  Saved<std::string>& noted = MissionOrderCensor::RecordForCharge10;
  // Stands for an order noted earlier. Asking leaves it alone, whether the answer is no or still
  // to come; a yes replaces it with 4_1_0, and the cancelled charge brings it back.
  noted = "1_5_0";
  auto wings = Catalogue::find(4000);
  ItemManager::instance->AddItem(4000, 1);
  auto raise = [&] {
    GameHelper::dealPay(wings, DealReason::QuickUpgrade, PayPosCustom::None, kMoney, 5, {});
  };
  raise();
  agreeToPay(false);
  EXPECT_EQ(noted.get(), "1_5_0");
  raise();
  EXPECT_EQ(noted.get(), "1_5_0");
  agreeToPay();
  EXPECT_EQ(noted.get(), "4_1_0");
  answer("-9");
  EXPECT_EQ(noted.get(), "1_5_0");
}

TEST_F(PaymentQuestionTest, AVideoBringsAFewAndNeverPays) {
  stepFor(2);  // the videos have come
  int diamonds = count(ItemID::Diamond), coins = count(ItemID::Coin);
  buyDiamonds();
  stepFor(0.5f);
  EXPECT_EQ(text("PaymentQuestion/Plate/m_buttonVideo"), "免费钻石");
  tap("PaymentQuestion/Plate/m_buttonVideo");
  step(2);
  choose("看完");
  step();
  EXPECT_EQ(count(ItemID::Diamond), diamonds + 10);
  // The reward does not close the question, so its buyer has no result until the no that follows.
  EXPECT_THAT(Journal::take(), IsEmpty()) << "he may still buy some";
  EXPECT_FALSE(isDeviceAsked());
  agreeToPay(false);
  EXPECT_THAT(Journal::take(), ElementsAre("unpaid"));

  payments().StartBuyItem(-1, ItemID::Coin, 10000);
  stepFor(4);  // so long nobody can ask for another one
  tap("PaymentQuestion/Plate/m_buttonVideo");
  step(2);
  agreeToPay(false);
  // The video was started from the question about coins, which is closed by now, and one about
  // diamonds is open when it ends. The reward must follow the question that started it: 500 coins,
  // and no more diamonds than the 10 from before.
  buyDiamonds();
  choose("看完");
  step();
  EXPECT_EQ(count(ItemID::Coin), coins + 500) << "what the first question has promised";
  EXPECT_EQ(count(ItemID::Diamond), diamonds + 10);
}

TEST_F(PaymentQuestionTest, TheGameMayEndWhileItIsOpen) {
  auto role = RoleManager::instance->getRoleAttr(0);
  ItemManager::instance->UseItem(ItemID::Coin, count(ItemID::Coin));
  GameHelper::dealPay(role, DealReason::Upgrade, PayPosCustom::None, {});
  EXPECT_THAT(question(), HasSubstr("金币不足"));
  // Drops what was logged so far, so that the check below sees only what is logged while the
  // engine is cleared with the question still open.
  logged();
  Engine::clear();
  EXPECT_THAT(logged(), IsEmpty());
}

}  // namespace
