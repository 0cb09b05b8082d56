/*
 * Checks the VIP panel from buying a level to taking its daily gifts, including what happens when
 * the panel closes in between. One button does both jobs: its caption and price, read by caption()
 * and price(), tell whether it sells the next level or hands out gifts. Levels are gained by
 * paying through the panel or by calling dealSuccess() directly, which leaves the gifts to be
 * taken.
 */
#include "ui/shop/vip/UIVIP.h"

#include "engine/base/Dates.h"
#include "tests/support/Tips.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/shop/buttons/PriceManager.h"
#include "ui/shop/vip/VIPManager.h"

namespace {

struct UIVIPTest : FlowTest {
  UIVIPTest() {
    Object::create("prices").add<PriceManager>();
    stepFor(0.5f);  // the server has answered
  }

  static std::string shown() { return text("UIVIP/Plate/m_labelVIPName"); }
  static std::string caption() { return text("UIVIP/Plate/m_buttonOne"); }
  static std::string price() { return text("UIVIP/Plate/m_buttonOne/m_objectRMB/m_labelRMB"); }
  static void pressButton() { UIVIP::s_instance->OnClickButtonOne(); }
};

TEST_F(UIVIPTest, EachLevelIsSoldForItsPriceAndBringsTodaysGifts) {
  VIPManager& vip = *VIPManager::instance;
  UIVIP::Show(PayPosCustom::主界面);
  // The order matters, since the panel offers the level after the one already reached. Each round
  // has to end with a purchase for the next to find its row.
  for (int level : {1, 2, 3}) {
    SCOPED_TRACE(level);
    auto row = vip.getMessage(level);
    EXPECT_EQ(shown(), row->vipName);
    EXPECT_EQ(price(), "30元");
    EXPECT_EQ(caption(), level == 1 ? "购 买" : "升级VIP");
    // The first reward of each row is taken to be coins, and exactly its count must arrive with
    // the purchase.
    int coins = count(ItemID::Coin), gift = row->getRewards().front()->Count();
    pressButton();
    payBy("取消");
    EXPECT_EQ(vip.getVipLevel(), level - 1);
    EXPECT_EQ(count(ItemID::Coin), coins);
    pressButton();
    payBy("支付");
    EXPECT_EQ(vip.getVipLevel(), level);
    EXPECT_EQ(count(ItemID::Coin), coins + gift);
  }
  EXPECT_EQ(shown(), "黄金VIP") << "there is no higher one";
  EXPECT_EQ(caption(), "今日已领取");
  int coins = count(ItemID::Coin);
  pressButton();
  EXPECT_EQ(count(ItemID::Coin), coins) << "once a day";
}

TEST_F(UIVIPTest, WhoeverPressesTwiceTakesHisGiftsAndLeaves) {
  VIPManager::instance->getMessage(1)->dealSuccess(DealReason::Unlock, 1);
  UIVIP::Show(PayPosCustom::主界面);
  stepFor(0.5f);
  int coins = count(ItemID::Coin);
  // The first press takes the gifts and turns the button into an offer. The second must close the
  // panel instead of asking for money.
  press(kConfirm);
  EXPECT_GT(count(ItemID::Coin), coins);
  EXPECT_EQ(price(), "30元") << "the same button sells the next level now";
  press(kConfirm);
  EXPECT_FALSE(widget(PaymentQuestion::Name));
  EXPECT_FALSE(widget("UIVIP"));
}

TEST_F(UIVIPTest, WhoeverLeavesAtOnceIsStillToldOfHisGifts) {
  UIVIP::Show(PayPosCustom::主界面);
  pressButton();
  payBy("支付");
  UIVIP::s_instance->OnClose();
  // The tip may come after the panel has gone, so time has to pass before it is read.
  stepFor(1.8f);
  EXPECT_THAT(lastTip(), testing::HasSubstr("金币X200"));
}

TEST_F(UIVIPTest, ALevelThatComesFromElsewhereHasNoPriceAnyMore) {
  UIVIP::Show(PayPosCustom::主界面);
  EXPECT_EQ(price(), "30元");
  // The panel is open and is not refreshed by the test. It must notice the new level itself and
  // change from selling to giving.
  VIPManager::instance->getMessage(1)->dealSuccess(DealReason::Unlock, 1);
  EXPECT_EQ(price(), "");
  EXPECT_EQ(caption(), "领 取");
}

// Whoever has closed the panel before the device answers takes his gifts later.
TEST_F(UIVIPTest, AVIPTakesHisGiftsWhenHeComesBack) {
  UIVIP::Show(PayPosCustom::主界面);
  pressButton();
  // This answers only the game's own question. The device's question stays open, so the panel can
  // close before the payment is decided.
  agreeToPay();
  UIVIP::s_instance->OnClose();
  int coins = count(ItemID::Coin);
  choose("支付");
  EXPECT_EQ(VIPManager::instance->getVipLevel(), 1);
  EXPECT_EQ(count(ItemID::Coin), coins);
  UIVIP::Show(PayPosCustom::主界面);
  EXPECT_EQ(caption(), "领 取");
  EXPECT_EQ(price(), "");
  pressButton();
  EXPECT_GT(count(ItemID::Coin), coins);
  // Level 1 has given its gifts for today, so the panel moves on to level 2.
  EXPECT_EQ(shown(), "白银VIP") << "today there is only the next level to have";
}

}  // namespace
