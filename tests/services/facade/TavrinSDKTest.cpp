/*
 * Plays the phone's side of the channel SDK against the facade: a scripted device class receives
 * the game's calls, and the tests send back the text messages that the Java side would send. What
 * the game asked of the device and what it told its panels and callbacks are collected as lines
 * and compared in order. Reading such a list empties it, so a check sees what happened since the
 * last reading. Items, payment records and the network flag last through a test, so the order of
 * its steps matters.
 */
#include "services/facade/TavrinSDK.h"

#include "core/data/GameDataManager.h"
#include "engine/base/Clock.h"
#include "engine/base/Dates.h"
#include "engine/device/DeviceClass.h"
#include "engine/device/Platform.h"
#include "engine/scene/Class.h"
#include "services/facade/ChargeRules.h"
#include "services/payment/PayRecords.h"
#include "tests/support/ServicesTest.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Turns requests for UI into Journal lines, so a test can check their order against the answers.
// The note panel's arguments are dropped for a fixed "no network", which proves that it was opened
// but not why.
struct NotedPanels : Component, UIInf {
  static const Class description;
  void ShowAlertTip(const std::string& text) override { Journal::note(text); }
  void ShowPanel(const std::string& panelName, int) override { Journal::note(panelName); }
  Ref<Object> getPanel(const std::string&) override { return {}; }
  void showNotePanel(NOTE_FROM, NOTE_REASON, const std::string&) override { Journal::note("no network"); }
};
const Class NotedPanels::description = Class::of<NotedPanels>("NotedPanels");

struct TavrinSDKTest : ServicesTest {
  // The device is described before start(), which already talks to it. The last line drops those
  // start-up calls, so that exact lists hold what the test itself caused.
  void startWithPanels() {
    device("Services", R"(<device class="com.tavr.gamecenter.sdk.offline.api.SdkAPI"><method name="initAPIT"/>
      <method name="getPacksListT"/><method name="getAddRankT"/><method name="updateUserT"/><method name="addRankDataT"/>
      <method name="getNickNameT" text="阿灯"/><method name="maySell"/><method name="getChannelId" text=""/></device>)");
    start();
    panels = Object::create("panels").add<NotedPanels>();
    TavrinManager::instance->RegisterUIInf(*panels);
    calls();
  }
  static TavrinSDK& facade() { return *TavrinManager::instance->tavrinSDK; }
  static void say(const char* operation, const std::string& text) {
    answer("TavrinManager", operation, text);
  }
  static Answer<bool> note(const std::string& who) {
    return Answer<bool>([who](bool isGood) { Journal::note(who + (isGood ? " yes" : " no")); }, false);
  }

  Ref<NotedPanels> panels;
};

// Gives the same id whatever method is called, so it needs no list of methods.
struct DeviceOfChannel : DeviceClass {
  explicit DeviceOfChannel(std::string id) : id(std::move(id)) {}
  std::optional<DeviceValue> call(const std::string&, const std::vector<DeviceValue>&) override { return id; }
  std::string id;
};

TEST_F(TavrinSDKTest, KnowsTheChannelByItsNumber) {
  start();
  // The ids are compared as text, leading zeros included. Of these five, 0000699 alone is no
  // operator's and alone forces the validation panel.
  const std::pair<const char*, GameChannel> cases[] = {
      {"0001582", GameChannel::CMMM},
      {"1000000", GameChannel::CM},
      {"2000000", GameChannel::CU},
      {"0002160", GameChannel::CX},
      {"0000699", GameChannel::NORMAL}};
  for (auto [id, channel] : cases) {
    // A new device is installed before each initSDK(), which has to read the channel again rather
    // than keep the one of the previous case.
    DeviceClass::install("com.tavr.gamecenter.sdk.offline.api.SdkAPI", std::make_shared<DeviceOfChannel>(id));
    facade().initSDK();
    EXPECT_EQ(GameDataManager::getCurrentChannel(), channel) << id;
    EXPECT_EQ(TavrinSDK::isOperators(), channel != GameChannel::NORMAL) << id;
    EXPECT_EQ(TavrinSDK::IsForceValidateUIChannel(), id == std::string("0000699")) << id;
  }
}

TEST_F(TavrinSDKTest, ANewNameIsAnsweredOnce) {
  startWithPanels();
  const std::pair<const char*, const char*> cases[] = {
      {R"({"status": 1})", "name yes"},
      {R"({"status": "x"})", "name no"},
      {"", "name no"},
      {"{}", "name no"}};
  for (auto [text, expected] : cases) {
    EXPECT_TRUE(facade().UpdateNickName("阿灯", "", note("name")));
    // The second identical reply finds nobody waiting, so one line is expected and not two. A
    // status that is no number, an empty text and a missing status all count as a refusal.
    for (int i = 0; i < 2; ++i) say("IsNameOK", text);
    EXPECT_THAT(Journal::take(), ElementsAre(expected)) << text;
  }
  facade().UpdateNickName("阿灯", "", note("name"));
  // Status 2 leaves the request open: nobody is told anything, and the 0 that follows still finds
  // the callback. The tip comes before the refusal.
  say("IsNameOK", R"({"status": 2})");
  EXPECT_THAT(Journal::take(), IsEmpty());
  say("IsNameOK", R"({"status": 0})");
  EXPECT_THAT(Journal::take(), ElementsAre("用户名带有敏感词，请重新输入！", "name no"));

  facade().UpdateNickName("阿灯", "", note("first"));
  // A new request ends the open one with "no". The third, refused for want of a network, is
  // answered itself but leaves "second" without an answer.
  facade().UpdateNickName("小鹂", "", note("second"));
  EXPECT_THAT(Journal::take(), ElementsAre("first no"));
  platform.isNetworkReachable = [] { return false; };
  EXPECT_FALSE(facade().UpdateNickName("石敢", "", note("third")));
  EXPECT_THAT(Journal::take(), ElementsAre("网络异常，请检查你的网络！", "third no"));
}

TEST_F(TavrinSDKTest, AsksForRanksOnlyInTheNetwork) {
  startWithPanels();
  // The clock is fixed because addRankData() sends the current time, here in the field "distance".
  // Single digits are padded: 9:05:03 becomes 09:05:03.
  Clock::setWallTicks(Date(2026, 5, 1, 9, 5, 3).ticks());
  auto note = TavrinSDK::OnGetServiceData([](std::string text) { Journal::note(text); });
  facade().getGameRank(note);
  // The repeated reply is dropped, so "ranks" is expected once below.
  for (int i = 0; i < 2; ++i) say("onGotRankInfo", "ranks");
  facade().addRankData(1200);
  EXPECT_THAT(
      calls("Rank"),
      ElementsAre("SdkAPI.getAddRankT(0, onGotRankInfo)",
                  R"(SdkAPI.addRankDataT({"score":1200,"startTime":"0","nickname":"阿灯",)"
                  R"("distance":"2026-05-01 09:05:03"}, ))"));
  Clock::followWallClock();
  // Without a network neither request reaches the device, and the two together open one note
  // panel.
  platform.isNetworkReachable = [] { return false; };
  facade().getGameRank(note);
  facade().addRankData(1200);
  EXPECT_THAT(Journal::take(), ElementsAre("ranks", "no network"));
  EXPECT_THAT(calls("Rank"), IsEmpty());
}

TEST_F(TavrinSDKTest, RulesSayWhoMayBuy) {
  startWithPanels();
  auto mayBuy = [](const char* rules) { return ChargeRules::allow(rules, 12); };
  EXPECT_TRUE(mayBuy(""));
  EXPECT_TRUE(mayBuy("1_1,0_0_0"));
  // This list of two rules allows the purchase at first and also once item 51 is owned. It refuses
  // when item 100 has reached level 3 as well.
  EXPECT_TRUE(mayBuy("1_51_0,2_100_3"));
  EXPECT_FALSE(mayBuy("5_1_1"));
  EXPECT_TRUE(mayBuy("3_0_0,0_0_0"));
  ItemManager::instance->AddItem(51, 1);
  EXPECT_TRUE(mayBuy("1_51_0,2_100_3"));
  ItemManager::instance->UpgradeItemTo(100, 3);
  EXPECT_FALSE(mayBuy("1_51_0,2_100_3"));
  // With a payment recorded for 12, the rule 3_0_0 turns from yes to no when asked about 12.
  PayRecords::SetPaySuccessTimes(12);
  EXPECT_FALSE(mayBuy("3_0_0,0_0_0"));
  EXPECT_TRUE(TavrinSDK::CanDoCharge(12)) << "its charge point has no rules";
  EXPECT_TRUE(TavrinSDK::CanDoCharge(999));

  // A question holds rules, a tag and the device method to answer, split by bars. 3_12_0 is
  // refused because 12 has been paid for, while 3_13_0 is allowed. The last two name no method, so
  // the device hears nothing.
  for (const char* question :
       {"|gift|maySell", "3_12_0|gift|maySell", "3_13_0|gift|maySell", "0_0_0|gift", ""})
    say("IsCanDoCharge", question);
  EXPECT_THAT(
      calls("SdkAPI"),
      ElementsAre("SdkAPI.maySell(gift, true)", "SdkAPI.maySell(gift, false)", "SdkAPI.maySell(gift, true)"));
}

TEST_F(TavrinSDKTest, HearsOfLogins) {
  startWithPanels();
  facade().OnChannelLoginListener.add(facade(), [](bool isIn) { Journal::note(isIn ? "in" : "out"); });
  // "1" means logged in, and both "0" and the unreadable "x" mean logged out. The two success
  // messages count as a login though their text is empty.
  for (const char* text : {"1", "0", "x"}) say("LeShiLoginStatus", text);
  say("LoginQHSuccess", "");
  say("LoginAZSuccess", "");
  EXPECT_THAT(Journal::take(), ElementsAre("in", "out", "out", "in", "in"));
}

}  // namespace
