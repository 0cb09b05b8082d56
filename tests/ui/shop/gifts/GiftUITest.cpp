/*
 * Plays through the gift panel: what it charges, what a paid, refused or late order leaves behind,
 * and how the offer ends once the player has its content. show() opens a gift with a callback that
 * writes "bought" or "declined" to the Journal, and the tests read that along with texts and item
 * counts. Buying takes two steps, OnBuy and then the answer to the payment question, and the
 * player's items or the panel may change between them.
 */
#include "ui/shop/gifts/GiftUI.h"

#include "services/payment/PaymentManager.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/events/gifts/CallsManager.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/shop/buttons/PriceManager.h"
#include "ui/shop/packages/PackageManager.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct GiftUITest : FlowTest {
  // With a PriceManager in the scene amounts are written in digits, as in 花费12元.
  GiftUITest() { Object::create("prices").add<PriceManager>(); }

  static void show(GiftType type) {
    GiftUI::Show(
        type, {[](bool isBought) { Journal::note(isBought ? "bought" : "declined"); }, false}, false);
  }
};

TEST_F(GiftUITest, EachGiftNamesWhatItCosts) {
  const struct {
    GiftType type;
    const char *price, *caption;
  } kGifts[] = {
      {GiftType::Pet, "花费12元即可获得", "立即拥有"},    {GiftType::Role, "花费12元即可获得", "立即拥有"},
      {GiftType::Rider, "花费28元即可获得", "立即拥有"},  {GiftType::Prop, "花费12元即可获得", "立即拥有"},
      {GiftType::QBGift, "花费20元即可获得", "立即拆开"},
  };
  for (const auto& gift : kGifts) {
    show(gift.type);
    EXPECT_EQ(text("GiftUI/Plate/m_textPayfig"), gift.price);
    EXPECT_EQ(text("GiftUI/Plate/Buy"), gift.caption);
  }
}

TEST_F(GiftUITest, ARefusedPaymentLeavesItOpenAndAPaidOneGivesEverything) {
  int coins = count(ItemID::Coin), diamonds = count(ItemID::Diamond);
  show(GiftType::QBGift);
  GiftUI::instance->OnBuy();
  payBy("取消");
  // A refusal neither closes the panel nor calls the callback, so OnBuy can be used again on the
  // same offer.
  EXPECT_TRUE(widget("GiftUI"));
  EXPECT_THAT(Journal::take(), IsEmpty());
  GiftUI::instance->OnBuy();
  payBy("支付");
  EXPECT_THAT(Journal::take(), ElementsAre("bought"));
  EXPECT_EQ(count(102), 1);
  EXPECT_EQ(count(ItemID::Diamond), diamonds + 180);
  EXPECT_EQ(count(ItemID::Coin), coins + 10000);
  show(GiftType::QBGift);
  EXPECT_EQ(text("GiftUI/Plate/Buy"), "已有石敢") << "nobody buys a fighter whom he has";

  // Takes the fighter away again so that the gift is once more for sale.
  ItemManager::instance->AddItem(102, -1);
  show(GiftType::QBGift);
  GiftUI::instance->OnBuy();
  ItemManager::instance->AddItem(102, 1);  // a late order
  agreeToPay();
  // Still being able to pay shows that agreeing started no payment.
  EXPECT_TRUE(PaymentManager::instance->CheckCanPay()) << "nor one who comes while he is asked";
}

TEST_F(GiftUITest, TheFirstPressAsksForNoMoney) {
  show(GiftType::QBGift);
  stepFor(0.5f);
  press(kConfirm);
  EXPECT_FALSE(widget(PaymentQuestion::Name));
  EXPECT_THAT(Journal::take(), ElementsAre("declined"));
}

TEST_F(GiftUITest, AFighterWhoComesAnotherWayEndsTheOffer) {
  show(GiftType::QBGift);
  ItemManager::instance->AddItem(102, 1);
  EXPECT_EQ(text("GiftUI/Plate/Buy"), "已有石敢") << "he never got the coins and diamonds beside him";
  EXPECT_EQ(text("GiftUI/Plate/m_textPayfig"), "");
}

// The panel is gone when the device answers, and the row of the gift lacks a role.
TEST_F(GiftUITest, TheGiftOfRolesBringsAllOfThem) {
  content.write(
      "data/item_charge.xml",
      R"(<ArrayOfChargeItemTmp><ChargeItemTmp id="1" type="4" tag="rolegift" content="101_1_4"/></ArrayOfChargeItemTmp>)");
  FileUtil::ReloadConfig("item_charge");
  // The last check reads this 3 back, so a role that the gift adds has to start at its own
  // minLevel.
  RoleManager::instance->getRoleAttr(104)->minLevel = 3;
  show(GiftType::Role);
  GiftUI::instance->OnBuy();
  agreeToPay();
  // Closing before the answer notes "declined"; the payment that succeeds afterwards still gives
  // the roles but adds no "bought".
  GiftUI::instance->OnClose();
  choose("支付");
  EXPECT_THAT(Journal::take(), ElementsAre("declined"));
  EXPECT_TRUE(RoleManager::instance->isAllRoleGot());
  EXPECT_EQ(ItemManager::instance->GetItem(104)->Level(), 3);
}

TEST_F(GiftUITest, WhoeverHasThePackageOfRolesPaysNothing) {
  PackageManager::instance->getPackage(CallsManager::getQMBPackage())->dealSuccess(DealReason::Unlock, 1);
  show(GiftType::QBGift);
  EXPECT_EQ(text("GiftUI/Plate/Buy"), "已领取");
  EXPECT_EQ(text("GiftUI/Plate/m_textPayfig"), "");
  // Nothing is left to sell, so the press ends the offer as declined and starts no payment.
  GiftUI::instance->OnBuy();
  EXPECT_THAT(Journal::take(), ElementsAre("declined"));
  EXPECT_TRUE(PaymentManager::instance->CheckCanPay());
}

}  // namespace
