/*
 * Reports payments to the game as the phone does and counts what the player gets. A report comes
 * either as a result code for the open payment or as JSON whose keys are charge IDs. Orders that
 * answer no open payment wait in orderSave until the menu is entered, and where one charge sells
 * several things, the RecordForCharge fields or the stored payment tell which one is meant. Many
 * tests restart the game from a disk image between these steps, to show that a payment is neither
 * lost nor delivered twice.
 */
#include "ui/shop/pay/MissionOrderCensor.h"

#include "engine/device/DeviceMessages.h"
#include "services/payment/PaymentManager.h"
#include "services/prices/ChargeItem.h"
#include "tests/support/Tips.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/shop/pay/Catalogue.h"
#include "ui/shop/pay/PayFlow.h"

namespace {

using testing::HasSubstr;
using testing::IsEmpty;
using Orders = MissionOrderCensor;

struct MissionOrderCensorTest : FlowTest {
  // Waiting orders are delivered in the menu, so there has to be a scene of that name to enter.
  MissionOrderCensorTest() { content.write("Scenes/Menu.xml", "<scene/>"); }

  static void report(const std::string& orders) {
    DeviceMessages::send("SDKLinkUI", "MissionOrders", orders);
    step(3);
  }
  // Doubled braces are literal ones for fmt, so 14 becomes {"14":1}.
  static void report(int chargeId) { report(fmt::format(R"({{"{}":1}})", chargeId)); }
  static void answer(const std::string& code) {
    DeviceMessages::send("JavaInterface", "handleResult", code);
    step(3);
  }
  static void result() { answer("1"); }
  static std::string waiting() { return Orders::orderSave; }
  static int level(int item) { return ItemManager::instance->GetItem(item)->Level(); }

  Disk disk{player.path()};
};

TEST_F(MissionOrderCensorTest, AnOrderGivesWhatItsChargeSells) {
  enter("Menu");
  ConfigTable<ChargeItem> sold("item_charge", &ChargeItem::id);
  sold.load();
  constexpr int kWings = 11;  // it sells several
  int found = 0;
  for (const auto& row : sold.rows())
    for (const ChargeItemContent& entry : row->content) {
      // The charge for wings says nothing about which wings were bought. It needs a record, and a
      // later test covers it.
      if (row->type != ChargeType::ITEM || entry.chargeId == kWings) continue;
      int before = count(row->itemId);
      report(entry.chargeId);
      // With one already owned and one sold, the count may stay at 1. Otherwise the full number
      // must be added: 500 held and 10000 sold means at least 10500.
      bool isOne = entry.nums == 1 && before > 0;  // nobody has two of a kind
      EXPECT_GE(count(row->itemId), isOne ? 1 : before + entry.nums) << entry.chargeId;
      ++found;
    }
  EXPECT_GT(found, 20);
  EXPECT_EQ(waiting(), "");
  report(31);
  EXPECT_EQ(count(930) + count(931) + count(932), 3) << "a pack";
}

TEST_F(MissionOrderCensorTest, AnOrderOfAKindGoesToTheThingThatWasBought) {
  enter("Menu");
  auto role = RoleManager::instance->getRoleAttrsByItemIDByIndex(2);
  auto pet = PetManger::instance->getPetAttrsByItemIDByIndex(3);
  auto wings = WingManger::instance->getWingAttrsByItemIDByIndex(4);
  // The first number is the kind and the second the index: 1 is a role's weapon and 2 a pet, so
  // "1_2" evolves the weapon of role 2.
  Orders::RecordForCharge1 = "1_2";
  report(1);
  EXPECT_EQ(role->getCurWeaponItemID(), role->weaponID + 1);
  EXPECT_EQ(count(role->weaponID + 1), 1);
  EXPECT_EQ(lastTip(), "恭喜您获得一键进化！");
  Orders::RecordForCharge2 = "2_3";
  report(2);
  EXPECT_EQ(level(pet->itemID), pet->getSuperEvolutionMaxLevel());
  Orders::RecordForCharge3 = 2;
  report(3);
  for (int skill : role->skillInfoIds)
    EXPECT_TRUE(SkillManager::instance->getSkillAttrsBySkillID(skill)->isGet()) << skill;
  // Charge 10 numbers the kinds differently and has a third part: "2_2_1" is the skill at position
  // 1 of role 2, while a pet would be kind 1.
  Orders::RecordForCharge10 = "2_2_1";
  report(10);
  auto skill = SkillManager::instance->getSkillAttrsBySkillID(role->skillInfoIds.at(1));
  EXPECT_EQ(level(skill->itemID), skill->maxLevel);
  Orders::RecordForCharge11 = 4;
  report(11);
  EXPECT_TRUE(wings->isGet());
  EXPECT_EQ(waiting(), "");
}

TEST_F(MissionOrderCensorTest, AnOrderThatNamesNothingIsKept) {
  enter("Menu");
  // The third part is missing, so charge 10 cannot be matched to a thing until the record is
  // completed further down.
  Orders::RecordForCharge10 = "1_3";
  logged();
  int coins = count(ItemID::Coin);
  // Of these four only 14 can be delivered. The key that is no number is logged, as are points 10
  // and 99, and none of them may keep 14 from its coins.
  report(R"({"10":1,"99":1,"many":1,"14":1})");
  EXPECT_EQ(count(ItemID::Coin), coins + 10000) << "it holds up nothing";
  EXPECT_THAT(
      logged(), testing::ElementsAre(HasSubstr("many"), HasSubstr("point 10"), HasSubstr("point 99")));
  // Text that is no JSON must not wipe out the orders that are already waiting; 10 and 99 are
  // still needed below.
  report("no orders");
  Orders::RecordForCharge10 = "1_3_0";
  // Now that the record names pet 3, the kept order for charge 10 goes through. Charge 99 stays,
  // and the coins of 14 do not come again.
  Orders::instance->ProcessMissionOrder();
  step(2);
  auto pet = PetManger::instance->getPetAttrsByItemIDByIndex(3);
  EXPECT_EQ(level(pet->itemID), pet->getEvolutionMaxLevel());
  EXPECT_THAT(waiting(), HasSubstr("99"));
  EXPECT_EQ(count(ItemID::Coin), coins + 10000);
}

TEST_F(MissionOrderCensorTest, OrdersWaitForTheEndOfAFight) {
  int diamonds = count(ItemID::Diamond);
  enter("Run");
  report(12);
  // Charge 12 is named a second time while it still waits. It counts once, so the menu brings 70 +
  // 180 diamonds and no more.
  report(R"({"12":1,"13":1})");
  EXPECT_EQ(count(ItemID::Diamond), diamonds);
  enter("Menu");
  step(2);
  EXPECT_EQ(count(ItemID::Diamond), diamonds + 70 + 180);
}

TEST_F(MissionOrderCensorTest, AnOrderThatWaitsHidesNoPaymentForTheSame) {
  enter("Run");
  int coins = count(ItemID::Coin);
  report(14);
  PaymentManager::instance->StartBuyItem(-1, ItemID::Coin, 10000);
  agreeToPay();
  step(1, 61);  // what is said within a minute may be said twice
  // This order answers the open payment, so its coins come during the fight. The one reported
  // before the purchase goes on waiting.
  report(14);
  EXPECT_EQ(count(ItemID::Coin), coins + 10000);
  // Said again within the minute, this is a repetition. The second 10000 coins come from the order
  // that has waited since before the purchase.
  report(14);
  enter("Menu");
  step(2);
  EXPECT_EQ(count(ItemID::Coin), coins + 20000);
}

// The phone ended the game while it asked for a password. At the next start it reports the payment, in one way or in both.
TEST_F(MissionOrderCensorTest, APaymentIsDeliveredOnceHoweverItIsReported) {
  constexpr int kSuperCoins = 60000, kCharge = 21;
  auto order = [] { report(kCharge); };
  const std::vector<std::function<void()>> ways[] = {
      {order}, {order, result}, {result, order}, {order, order}};
  for (auto end : {Disk::After::Kill, Disk::After::PowerCut})
    for (const auto& way : ways) {
      // The subtraction gives the index of the way in the array, so a failure tells which sequence
      // of messages it belongs to.
      SCOPED_TRACE(fmt::format("{} {}", int(end), &way - ways));
      int coins = count(ItemID::Coin);
      PaymentManager::instance->StartBuyItem(-1, ItemID::Coin, kSuperCoins);
      agreeToPay();
      startAgain(disk, end);
      // Agreeing to pay gives nothing yet; only a report from the phone does.
      EXPECT_EQ(count(ItemID::Coin), coins);
      for (const auto& message : way) message();
      // The reports have to survive this restart on disk, since an order could not be delivered
      // without a menu.
      startAgain(disk, end);  // before there was a menu
      enter("Menu");
      Orders::instance->ProcessMissionOrder();
      step(2);
      EXPECT_EQ(count(ItemID::Coin), coins + kSuperCoins);
      // One more start must find nothing left to deliver, or the coins would come a second time.
      startAgain(disk, end);
      enter("Menu");
      Orders::instance->ProcessMissionOrder();
      step(2);
      EXPECT_EQ(count(ItemID::Coin), coins + kSuperCoins);
      EXPECT_THAT(Charge::stored(), IsEmpty());
    }
}

// At the next start he buys the same again before the phone reports the first payment.
TEST_F(MissionOrderCensorTest, TwoPaymentsForTheSameAreBothDelivered) {
  int coins = count(ItemID::Coin);
  auto buy = [] {
    PaymentManager::instance->StartBuyItem(-1, ItemID::Coin, 10000);
    agreeToPay();
  };
  buy();
  startAgain(disk, Disk::After::Kill);
  enter("Menu");
  buy();
  result();
  EXPECT_EQ(count(ItemID::Coin), coins + 10000);
  // The result has settled one payment and the first order settles the other. The second order
  // repeats the first, so the sum stays at 20000 in both rounds.
  for (int repeated = 0; repeated < 2; ++repeated) {
    report(14);
    EXPECT_EQ(count(ItemID::Coin), coins + 20000);
  }
}

// The phone does not know how the first payment has ended, and says twice that the second one is paid. It has done so before.
TEST_F(MissionOrderCensorTest, WhoPaysAgainGetsTheFirstOnlyIfItWasPaid) {
  auto order = [] { report(14); };
  auto buy = [] {
    PaymentManager::instance->StartBuyItem(-1, ItemID::Coin, 10000);
    agreeToPay();
  };
  const std::vector<std::function<void()>> ways[] = {
      {result, order}, {order, result}, {order, order}, {result, result}};
  enter("Menu");
  buy();
  // An earlier payment reported in two ways, so that each round below starts with a double report
  // in the past.
  for (const auto& message : ways[0]) message();
  for (const auto& way : ways) {
    SCOPED_TRACE(&way - ways);
    int coins = count(ItemID::Coin);
    buy();
    // This code leaves open whether the money was taken, so the payment may not be forgotten as a
    // refused one would be.
    answer("-1");
    startAgain(disk, Disk::After::Kill);
    enter("Menu");
    buy();
    for (const auto& message : way) message();
    EXPECT_EQ(count(ItemID::Coin), coins + 10000);
    // Messages that follow each other at once are taken for one report. After these five seconds
    // an order is a new one and can only mean the first payment.
    step(1, 5);
    for (int repeated = 0; repeated < 2; ++repeated) order();
    EXPECT_EQ(count(ItemID::Coin), coins + 20000) << "the first was paid after all";
  }
}

// It is for the pet that he has paid for, whatever was noted since.
TEST_F(MissionOrderCensorTest, TheStoredPaymentKnowsItsThing) {
  auto pet = PetManger::instance->getPetAttrsByItemIDByIndex(2);
  int toLevel = pet->getEvolutionMaxLevel(), item = pet->itemID;
  PaymentManager::instance->StartUpgrade(-1, toLevel, item, {}, {pet, DealReason::Evolution, toLevel, {}});
  agreeToPay();
  // The record now points to pet 3, but the payment was stored with pet 2. The order must follow
  // the stored payment.
  Orders::RecordForCharge1 = "2_3";
  startAgain(disk, Disk::After::Kill);
  enter("Menu");
  report(1);
  EXPECT_EQ(level(item), toLevel);
  EXPECT_LT(level(PetManger::instance->getPetAttrsByItemIDByIndex(3)->itemID), toLevel);
}

// All wings have one charge point, and the player has paid for the third ones. The game ends again while it delivers them.
TEST_F(MissionOrderCensorTest, AKillInAnyFrameLosesNothingAndGivesNothingTwice) {
  constexpr int kSixYuan = 202, kWings = 4002, kOthers = 4003;
  for (int frames = 1; frames <= 5; ++frames) {
    SCOPED_TRACE(frames);
    // Takes away the wings of the round before, so that a count of 1 at the end means one delivery
    // in this round.
    ItemManager::instance->AddItem(kWings, -count(kWings));
    int coins = count(ItemID::Coin);
    GameHelper::dealPay(
        Catalogue::find(kWings), DealReason::Unlock, PayPosCustom::None, kSixYuan, 1, GameHelper::Paid());
    agreeToPay();
    Orders::RecordForCharge11 = 4;  // he has looked at others since
    startAgain(disk, Disk::After::Kill);
    enter("Menu");
    DeviceMessages::send("SDKLinkUI", "MissionOrders", R"({"11":1,"14":1})");
    // The number of frames moves the kill through the delivery, from its first frame to its fifth.
    step(frames);
    // The first start finishes what the kill interrupted; the second must add nothing to it.
    for (int starts = 0; starts < 2; ++starts) {
      startAgain(disk, Disk::After::Kill);
      enter("Menu");
      Orders::instance->ProcessMissionOrder();
      step(2);
      EXPECT_EQ(count(kWings), 1);
      EXPECT_EQ(count(kOthers), 0);
      EXPECT_EQ(count(ItemID::Coin), coins + 10000);
    }
  }
}

TEST_F(MissionOrderCensorTest, AnOrderMayAnswerAnOpenPayment) {
  enter("Menu");
  int coins = count(ItemID::Coin);
  PaymentManager::instance->StartBuyItem(
      -1, ItemID::Coin, 10000, PaymentManager::CallBack_Void_BII([](bool isPaid, int, int) {
        Journal::note(isPaid ? "paid" : "unpaid");
      }));
  agreeToPay();
  report(14);
  EXPECT_THAT(Journal::take(), testing::ElementsAre("paid"));
  // The order has already closed the payment and told the caller. This result and the order after
  // it are repetitions and may neither pay nor call back again.
  result();
  report(14);
  EXPECT_EQ(count(ItemID::Coin), coins + 10000);
}

}  // namespace
