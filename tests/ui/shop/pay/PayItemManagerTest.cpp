/*
 * Checks in which order a price is tried and how often a question about lacking coins is answered.
 * The first test sends hand-made prices through PayItemManager::dealPay and compares item counts
 * before and after. The second opens the dialog itself and leaves it by both of its ways out.
 */
#include "ui/shop/pay/PayItemManager.h"

#include "core/items/PayConfigItem.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/shop/pay/PayConfirmDialog.h"

namespace {

using PayItemManagerTest = FlowTest;

TEST_F(PayItemManagerTest, ThingsCostWhatTheRecordSays) {
  constexpr int kFragment = 1040, kThing = 3;
  ItemManager& items = *ItemManager::instance;
  auto buy = [](PayConfigItem price) {
    PayItemManager::dealPay(std::make_shared<PayConfigItem>(price), kThing, 2);
  };
  items.AddItem(kFragment, 10);
  int coins = count(ItemID::Coin), diamonds = count(ItemID::Diamond), things = count(kThing);
  // This price could be paid either way. Exactly the ten fragments added above are used up, so the
  // coins have to stay untouched.
  buy({.priceInCoin = 100, .buyInFragmentId = kFragment, .priceInFragment = 10});
  EXPECT_EQ(count(kFragment), 0);
  EXPECT_EQ(count(ItemID::Coin), coins) << "fragments come first";
  buy({.priceInCoin = 100, .priceInDiamond = 5});
  EXPECT_EQ(count(ItemID::Coin), coins - 100);
  EXPECT_EQ(count(ItemID::Diamond), diamonds) << "coins come before diamonds";
  // Two purchases of 2 things each make 4, so the one paid with fragments has delivered as well.
  EXPECT_EQ(count(kThing), things + 4);
  buy({});
  EXPECT_EQ(count(kThing), things + 4) << "without a price it is not for sale";
}

TEST_F(PayItemManagerTest, WhoeverLacksCoinsIsAskedOnce) {
  for (bool isYes : {true, false}) {
    std::vector<bool> answers;
    PayConfirmDialog::Show(ItemID::Coin, 500, {[&](bool answer) { answers.push_back(answer); }, false});
    EXPECT_EQ(text("PayConfirmDialog/Plate/Item/m_labelInfoItem"), "金币不足，是否立即购买?");
    // Either way must call back exactly once: a second call would make the list longer than the
    // single answer expected.
    isYes ? PayConfirmDialog::instance->OnConfirm() : PayConfirmDialog::instance->OnClose();
    EXPECT_EQ(answers, std::vector<bool>{isYes});
    EXPECT_FALSE(widget("PayConfirmDialog"));
  }
}

}  // namespace
