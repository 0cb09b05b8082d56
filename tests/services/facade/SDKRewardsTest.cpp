/*
 * Checks what the web pages of the SDK can do to the player's game. A page's message goes to
 * TavrinManager by name, and its content decides about items, panels, purchases or pictures. What
 * the player would see comes through NotingPanels into the Journal, what he owns is read with
 * count(), and calls() returns what the device was asked since the last look. Purchases are
 * answered separately, through JavaInterface.
 */
#include "services/facade/SDKRewards.h"

#include "core/tables/PathConfig.h"
#include "engine/base/Console.h"
#include "engine/device/Platform.h"
#include "engine/render/Texture.h"
#include "engine/storage/Files.h"
#include "services/facade/TavrinSDK.h"
#include "tests/support/DataFolder.h"
#include "tests/support/ServicesTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

// Notes what the player would see.
struct NotingPanels : Component, UIInf {
  static const Class description;
  void ShowAlertTip(const std::string& text) override { Journal::note(text); }
  void ShowPanel(const std::string& name, int) override { Journal::note("panel " + name); }
  // Finds no panel, so the code under test has to manage without one.
  Ref<Object> getPanel(const std::string&) override { return {}; }
  void showNotePanel(NOTE_FROM, NOTE_REASON, const std::string&) override { Journal::note("no network"); }
};
const Class NotingPanels::description = Class::of<NotingPanels>("NotingPanels");

struct SDKRewardsTest : ServicesTest {
  DataFolder player;

  // Tables and the device must be in place before start(), which reads them, and the panels come
  // after it because TavrinManager::instance is needed to register them. The last two lines throw
  // away what the start itself noted and called.
  SDKRewardsTest() {
    table("items", R"(<ArrayOfItem><Item itemId="1" name="钻石"/><Item itemId="2" name="金币"/>
                      <Item itemId="31" name="小鹿" tag="pet"/><Item itemId="1150" name="关卡"/></ArrayOfItem>)");
    table("chargeItems",
          R"(<ArrayOfChargeConfig><chargeConfig chargeId="11" money="1"/></ArrayOfChargeConfig>)");
    device("Payment", R"(<device class="com.tavr.PaymentSdkV2.PaymentTav">
      <method name="onCreate"/><method name="getPcardType" text=""/><method name="doCharge"/></device>)");
    start();
    TavrinManager::instance->RegisterUIInf(&Object::create("Panels").add<NotingPanels>());
    Journal::take();
    calls();
  }
  static TavrinSDK& sdk() { return *TavrinManager::instance->tavrinSDK; }
  static void page(const std::string& message, const std::string& text) {
    answer("TavrinManager", message, text);
  }
};

// Each message that a page can send, with good, wrong and hostile content.
TEST_F(SDKRewardsTest, PagesGiveAndTakeWhatTheySay) {
  // The rows below continue from 100 coins and 10 levels, each from the result of the one before.
  ItemManager::instance->AddItem(2, 100);
  ItemManager::instance->AddItem(1150, 10);
  struct Case {
    const char *message, *text;
    int coins, levels;  // afterwards
    const char* tip;
  };
  // "1_2_50" adds 50 of item 2, so 100 becomes 150. Entries beginning with 3 are about levels:
  // "3_1_12" raises the number to 12, which unlocks 2, and a lower target such as 5 changes
  // nothing, while "3_0_3" adds 3 and gives 15. Negative amounts, unknown items and broken entries
  // change nothing and show no tip. Taking 5000 from 150 coins takes none at all, not the 150 that
  // are there.
  for (const Case& one : {
           Case{"AddItem", R"({"status": 1, "data": ["1_2_50", "1_31_1"]})", 150, 10, "金币 x 50"},
           Case{"addUserItem", R"({"status": "1", "data": "1_2_50,1_1_1"})", 200, 10, "钻石 x 1"},
           Case{"AddItem", R"({"status": "0", "data": ["1_2_50"]})", 200, 10, "无效的操作"},
           Case{"AddItem", "", 200, 10, "无效的操作"},
           Case{"AddItem", R"({"status": 1, "data": ["1_2_-200", "1_2", "x_y_z", "9_2_5", {"a": 1}]})", 200,
                10, ""},
           Case{"AddItem", R"({"status": 1, "data": ["3_1_12"]})", 200, 12, "解锁了2关卡"},
           Case{"AddItem", R"({"status": 1, "data": ["3_1_5", "3_0_-5", "3_1_-2147483648"]})", 200, 12, ""},
           Case{"AddItem", R"({"status": 1, "data": ["1_777_5", "2_777_5"]})", 200, 12, ""},  // no such thing
           Case{"AddItem", R"({"status": 1, "data": ["3_0_3"]})", 200, 15, "解锁了3关卡"},
           Case{"reduceUserItems", "2_50", 150, 15, "消耗 金币 x 50"},
           Case{"reduceUserItems", "2_5000", 150, 15, ""},
           Case{"reduceUserItems", "2_-50", 150, 15, ""},
           Case{"reduceUserItems", "2", 150, 15, ""},
           Case{"reduceUserItems", "", 150, 15, ""},
           Case{"JumpIntoGameType", R"({"pageName": "Shop", "method": "OnPaid", "param": {"a": 1}})", 150, 15,
                "panel Shop"},
           Case{"JumpIntoGameType", R"({"method": "OnPaid", "param": {"a": 1}})", 150, 15, ""},
           Case{"JumpIntoGameType", "<html>", 150, 15, ""},
       }) {
    SCOPED_TRACE(fmt::format("{} {}", one.message, one.text));
    page(one.message, one.text);
    EXPECT_EQ(count(2), one.coins);
    EXPECT_EQ(count(1150), one.levels);
    std::string tips;
    // One message can show several tips, such as one for coins and one for a pet, so they are
    // joined before the search.
    for (const std::string& tip : Journal::take()) tips += tip;
    EXPECT_THAT(tips, HasSubstr(one.tip));
    // An empty expected tip is found in any text, so only this line makes sure that nothing was
    // shown where nothing should be.
    EXPECT_EQ(tips.empty(), !*one.tip);
  }
  EXPECT_EQ(ItemManager::instance->GetItem(31)->Level(), 1) << "pets begin at the first level";
}

TEST_F(SDKRewardsTest, AGiftCodeGivesOnceAndIsNotLogged) {
  std::string lines;
  // The listener holds a reference to lines, so it has to be unsubscribed before lines goes away.
  int subscription = Console::subscribe([&](const Console::Message& message) { lines += message.text; });
  sdk().getCDKeyData("SECRET", Answer<std::string>([](std::string) { Journal::note("answered"); }, ""));
  stepFor(0.5f);
  Console::unsubscribe(subscription);
  EXPECT_THAT(lines, Not(HasSubstr("SECRET")));
  EXPECT_EQ(count(2), 500);
  // The device has already answered the request above, so this message belongs to no request and
  // must not pay again.
  page("onGotCDKeyData", R"({"status": 1, "data": ["1_2_500"]})");
  EXPECT_EQ(count(2), 500) << "nobody waits for a second answer";
  EXPECT_THAT(Journal::take(), ElementsAre("answered", HasSubstr("金币 x 500")));
  // Two codes wait at the same time and both are paid: 500 + 2 * 500 = 1500.
  for (const char* code : {"ONE", "TWO"}) sdk().getCDKeyData(code);
  stepFor(0.5f);
  EXPECT_EQ(count(2), 1500);
  Journal::take();

  // Without a network the tip comes at once, with no step in between.
  platform.isNetworkReachable = [] { return false; };
  sdk().getCDKeyData("SECRET");
  EXPECT_THAT(Journal::take(), ElementsAre(HasSubstr("网络异常")));
}

TEST_F(SDKRewardsTest, EachDiscountHasItsOwnReward) {
  // The short wait lets the purchase reach the device before its result is sent.
  auto buy = [](const char* text, const char* result) {
    page("discount", text);
    stepFor(0.1f);
    answer("JavaInterface", "handleResult", result);
  };
  constexpr const char* kGift = R"({"chargeId": 11, "data": "1_2_70"})";
  buy(kGift, "1");
  EXPECT_EQ(count(2), 70);
  // Without data nothing is added, so the 70 coins of the purchase before are not given a second
  // time. A result of -9 or a message without a usable chargeId brings nothing either.
  buy(R"({"chargeId": 11})", "1");
  EXPECT_EQ(count(2), 70) << "this one brings nothing";
  buy(kGift, "-9");
  EXPECT_EQ(count(2), 70);
  for (const char* wrong : {"", "{}", R"({"chargeId": "x", "data": "1_2_70"})"}) buy(wrong, "1");
  EXPECT_EQ(count(2), 70);
}

TEST_F(SDKRewardsTest, ADiscountThatIsPaidLateStillBringsItsReward) {
  page("discount", R"({"chargeId": 11, "data": "1_2_70"})");
  // Giving up must not forget the reward: the player has paid in the end, and the late "1" still
  // brings the 70 coins.
  stepFor(400);  // the game has given up waiting
  EXPECT_EQ(count(2), 0);
  answer("JavaInterface", "handleResult", "1");
  EXPECT_EQ(count(2), 70);
}

TEST_F(SDKRewardsTest, PagesOpenWithWhatThePlayerHas) {
  ItemManager::instance->AddItem(2, 5);
  TavrinSDK::showMailDialogT();
  // The page gets the player's items as text, here item 2 with an amount of 5.
  EXPECT_THAT(calls("setPlayerDropCount"), ElementsAre(HasSubstr("2_5_")));
  platform.isNetworkReachable = [] { return false; };
  TavrinSDK::openOldRank("giftReward", "reward");
  EXPECT_THAT(Journal::take(), ElementsAre("no network"));
  // The network is checked before the player's data is handed over, so the device hears nothing.
  EXPECT_THAT(calls("setPlayerData"), IsEmpty());
  DeviceClass::removeAll();
  EXPECT_FALSE(TavrinSDK::showActivityPage(true));
  EXPECT_THAT(Journal::take(), ElementsAre("数据异常，请检查你的网络"));
}

TEST_F(SDKRewardsTest, OnlyPicturesForTheGameAreShown) {
  auto image = Ref<Image>(&Object::create("Logo").add<Image>());
  sdk().RegisterActLogo(
      image, true, Callback<bool>([](bool isThere) { Journal::note(isThere ? "picture" : "none"); }));
  std::string good = PathConfig::getFilePath(ConfigType::IMAGE, "activity"),
              broken = PathConfig::getFilePath(ConfigType::IMAGE, "broken");
  Files::write(good, Texture::makeEmpty(30, 20)->encodePng());
  Files::write(broken, "no picture");
  // A file that turns out to be no picture is deleted, as the broken one is below. A path accepted
  // from outside the picture folder could therefore cost the player this file.
  Files::write("save.db", "precious");
  std::string folder = PathConfig::getDirPath(ConfigType::IMAGE);
  for (const std::string& hostile :
       {(Files::folder() / "save.db").string(), folder + "/../save.db", folder + "/../../save.db",
        std::string("save.db"), std::string()})
    page("activityIconPath", hostile);
  EXPECT_EQ(Files::read("save.db"), "precious");
  EXPECT_FALSE(image->sprite());
  page("activityIconPath", broken);
  EXPECT_FALSE(Files::exists(broken));
  page("activityIconPath", good);
  EXPECT_EQ(image->sprite()->size, Vec2(30, 20));
  // Only the two files in the picture folder led to an answer; the five other paths are ignored
  // without one.
  EXPECT_THAT(Journal::take(), ElementsAre("none", "picture"));
}

TEST_F(SDKRewardsTest, SharingIsAnsweredOnce) {
  for (const char* result : {"1", "0", "x"}) {
    sdk().shareWeiXin(
        100, Answer<bool>([](bool isShared) { Journal::note(isShared ? "shared" : "not shared"); }, false));
    page("ShareoWXCallback", result);
    // Comes after the request has been answered and must go unheard. Otherwise "0" and "x" would
    // be followed by "shared".
    page("ShareoWXCallback", "1");
  }
  EXPECT_THAT(Journal::take(), ElementsAre("shared", "not shared", "not shared"));
}

}  // namespace
