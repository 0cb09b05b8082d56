/*
 * Follows a press on the unlock button of the backpack panel when the player has no coins. The
 * fixture puts the menu and then the backpack panel on the screen. The tests empty the purse
 * through ItemManager, tap by widget path, and then look at which panel stands open and what is
 * owned.
 */
#include "ui/gear/backpacks/UIBackpack.h"

#include "core/items/ItemManager.h"
#include "tests/support/Tips.h"
#include "tests/ui/gear/panels/NoStage.h"
#include "ui/menu/UIMain.h"

namespace {

constexpr int kBasket = 500;
const std::string kUnlock = "UIBackpack/Info/m_buttonUnlock", kPackage = "UIPackageLucky/Plate/";

struct UIBackpackTest : FlowTest {
  UIBackpackTest() {
    facade().SetUIInterface(std::make_shared<NoStage>());
    stepFor(0.5f);  // the server has answered
    UIMain::Show(true, true, 0, true);
    UIBackpack::Show();
    UIBackpack::Show(1);
    step();
  }
};

TEST_F(UIBackpackTest, WhoLacksTheCoinsIsFirstOfferedAPackageOfThem) {
  ItemManager::instance->AddItem(ItemID::Coin, -count(ItemID::Coin));
  tap(kUnlock);
  ASSERT_TRUE(widget("UIPackageLucky"));
  // Closing the package without buying leads on to the question about payment. Refusing that as
  // well must leave the backpack unbought.
  press(kBack);
  EXPECT_FALSE(widget("UIPackageLucky"));
  ASSERT_TRUE(widget(PaymentQuestion::Name)) << "he may still buy the coins that he lacks";
  agreeToPay(false);
  EXPECT_EQ(count(kBasket), 0);

  tap(kUnlock);
  tap(kPackage + "Buy");
  // Paying for the package brings only coins. The backpack needs another press, which now spends
  // coins and offers nothing.
  payBy("支付");
  EXPECT_FALSE(widget("UIPackageLucky"));
  EXPECT_EQ(count(kBasket), 0) << "now he can decide";
  int coins = count(ItemID::Coin);
  tap(kUnlock);
  EXPECT_EQ(count(kBasket), 1);
  EXPECT_LT(count(ItemID::Coin), coins);
  EXPECT_FALSE(widget("UIPackageLucky"));
}

TEST_F(UIBackpackTest, ABackpackThatComesMeanwhileIsNotAskedForAgain) {
  ItemManager::instance->AddItem(ItemID::Coin, -count(ItemID::Coin));
  tap(kUnlock);
  ASSERT_TRUE(widget("UIPackageLucky"));
  // The backpack is unlocked while the package still covers the panel. What was waiting for the
  // package to close must then look at the ownership afresh.
  BackpackManager::instance->getBackpackConfigByItemID(kBasket)->dealSuccess(DealReason::Unlock, 1);
  press(kBack);
  EXPECT_EQ(lastTip(), "恭喜您解锁 竹篓") << "and not that it cannot get any better";
}

}  // namespace
