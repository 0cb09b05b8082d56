/*
 * Checks who answers questions about paying: the device class if one is faked, fixed replies if
 * there is none, and a dialog if the platform is the editor. The device or the editor flag is set
 * before start(), and the replies are then compared with the device calls noted meanwhile.
 */
#include "services/payment/PaymentSDK.h"

#include "engine/device/DeviceClass.h"
#include "engine/device/Platform.h"
#include "tests/support/FakeOverlay.h"
#include "tests/support/ServicesTest.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct PaymentSDKTest : ServicesTest {};

TEST_F(PaymentSDKTest, AsksTheDevice) {
  device("Payment", R"(<device class="com.tavr.PaymentSdkV2.PaymentTav">
    <method name="onCreate"/><method name="getPcardType" text="CU"/><method name="isMusicon" flag="false"/>
    <method name="getPayType" text="SMS,CHANNEL"/><method name="getBwcCode" text="7"/><method name="setMobileNet"/>
    <method name="exitGame"/></device>)");
  start();
  EXPECT_EQ(calls("PaymentTav")[0], "PaymentTav.onCreate(activity)");
  EXPECT_TRUE(PaymentSDK::isCUCard());
  // start() has already read the card type, so isCUCard() answers without another device call.
  EXPECT_THAT(calls(), IsEmpty()) << "the card stays the same";
  EXPECT_FALSE(PaymentSDK::isMusic());
  EXPECT_TRUE(PaymentSDK::HasLargeCharge());
  EXPECT_EQ(PaymentSDK::BwcCode(), "7");
  // Drops the calls made by the questions above, so that just the two commands are compared below.
  calls();
  PaymentSDK::SetMobileNet(true);
  PaymentManager::instance->paymentSdk->exitGame();
  EXPECT_THAT(
      calls(), ElementsAre("PaymentTav.setMobileNet(activity, true)", "PaymentTav.exitGame(activity)"));
}

TEST_F(PaymentSDKTest, WithoutADeviceEverythingHasAnAnswer) {
  EXPECT_TRUE(PaymentSDK::isMusic());
  EXPECT_EQ(PaymentSDK::BwcCode(), "0");
  EXPECT_EQ(PaymentSDK::GetPhoneCardSymbol(), "");
  EXPECT_FALSE(PaymentSDK::HasLargeCharge());
}

TEST_F(PaymentSDKTest, WhoeverEditsLevelsSaysHowAPaymentEnds) {
  platform.isEditor = true;
  start();
  FakeOverlay overlay;
  // Cancelling has to come first: the count is then still 0, and confirming adds the 70. The other
  // way round, the cancelled round would find 70.
  for (const char* button : {"取消", "确认"}) {
    PaymentManager::instance->StartBuyItem(-1, ItemID::Diamond, 70);
    step();
    EXPECT_THAT(overlay.draw(), ElementsAre("是否确认购买计费点:12", "取消", "确认"));
    overlay.press(button);
    step();
    EXPECT_THAT(overlay.draw(), IsEmpty());
    EXPECT_EQ(count(ItemID::Diamond), button == std::string("确认") ? 70 : 0);
  }
}

}  // namespace
