/*
 * Plays the part of the device and sends messages to the receivers by name, to see what reaches
 * the game. The game's side is a callback that writes each call into the Journal, where the tests
 * pick it up. The other tests cover orders that arrive before anyone listens, repeated
 * initialisation and the deletion of an account.
 */
#include "services/publisher/SDKCallbackInf.h"

#include "services/ads/ZLQSDK.h"
#include "services/publisher/SDKLinkUI.h"
#include "services/publisher/WCommonAPI.h"
#include "tests/support/ServicesTest.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Turns each call into a line of text, so that a case can list what it expects as plain strings. A
// reward becomes type, item and count.
struct NotingCallback : SDKCallback {
  void OnMailCountChanged(int count) override { Journal::note(fmt::format("{} letters", count)); }
  void UseUIMode(int modeId) override { Journal::note(fmt::format("mode {}", modeId)); }
  void OnGotServerData(const std::string&, const std::vector<GRewardItem>& items) override {
    for (const GRewardItem& item : items)
      Journal::note(fmt::format("{} {} {}", int(item.type), item.itemId, item.count));
  }
  void JumpPage(const std::string& data) override { Journal::note("page " + data); }
  void ShowTips(const std::string& tip) override { Journal::note(tip); }
};

struct SDKCallbackInfTest : ServicesTest {
  SDKCallbackInfTest() {
    ZLQSDK::Init(std::make_shared<NotingCallback>());
    start();
    // The instance gets the same callback that Init() was given; this comes after start().
    SDKCallbackInf::instance->callback = *ZLQSDK::mInf;
  }
};

TEST_F(SDKCallbackInfTest, ReadsWhatThePublisherSends) {
  struct Case {
    const char *message, *text;
    std::vector<std::string> notes;
  };
  // Malformed rewards and numbers are dropped without a call, while a CD key that fails always
  // gives a tip, even for an empty text. The type sent is not the type received: 1 becomes 0 and 9
  // becomes 6, while 3 becomes 4 with item -1 but 0 with item 7.
  for (const Case& one : {
           Case{"onMailCountChanged", "3", {"3 letters"}},
           Case{"onMailCountChanged", "many", {}},
           Case{"UseUIMode", "2", {"mode 2"}},
           Case{"jumpPage", "shop", {"page shop"}},
           Case{"reduceUserItems", "51_3", {"5 51 3"}},
           Case{"reduceUserItems", "51", {}},
           Case{"giveUserReward",
                R"({"status": 1, "data": ["1_2_30", "3_-1_0", "3_7_0", "9_1_1"]})",
                {"0 2 30", "4 -1 0", "0 7 0", "6 1 1"}},
           Case{"giveUserReward", R"({"status": "0", "data": ["1_2_30"]})", {}},
           Case{"giveUserReward", R"({"status": 1, "data": ["1_2"]})", {}},
           Case{"onGotCDKey", R"({"status": "0"})", {"Invalid Code"}},
           Case{"onGotCDKey", "", {"Invalid Code"}},
           Case{"onGotCDKey", R"({"status": 1, "data": ["1_1_5"]})", {"0 1 5"}},
       }) {
    answer("JavaCallback11", one.message, one.text);
    // take() also empties the Journal, so the next case starts with no notes.
    EXPECT_EQ(Journal::take(), one.notes) << one.message << " " << one.text;
  }
  answer("JavaCallback11", "onGotPackListData", R"({"param": {"a": 1, "b": {"c": 2}}})");
  // A nested value is kept as compact JSON text, hence without the space that was sent.
  EXPECT_EQ((*ZLQSDK::serverDynamicData)["b"], R"({"c":2})");
}

TEST_F(SDKCallbackInfTest, OrdersWaitForWhoDeliversThem) {
  answer("SDKLinkUI", "MissionOrders", "[1]");
  // An empty message must not wipe out the order that is still waiting.
  answer("SDKLinkUI", "MissionOrders", "");
  SDKLinkUI::Instance->hearMissionOrders(
      Callback<std::string>([](std::string text) { Journal::note(text); }));
  answer("SDKLinkUI", "MissionOrders", "[2]");
  EXPECT_THAT(Journal::take(), ElementsAre("[1]", "[2]"));
}

TEST_F(SDKCallbackInfTest, TheServicesStartOnce) {
  EXPECT_EQ(calls("initAPIT").size(), 1u);
  ZLQSDK::Init();
  EXPECT_THAT(calls("doInit"), IsEmpty());
}

TEST_F(SDKCallbackInfTest, AccountsAndTheRegisterOfGames) {
  EXPECT_FALSE(WCommonAPI::GetGameLicense().empty());
  // The answer is moved into the call and used up, so noting() makes a new one for each request.
  auto ask = [](Answer<bool> answer) { WCommonAPI::AccountCancellation(std::move(answer)); };
  auto noting = [] {
    return Answer<bool>([](bool isDeleted) { Journal::note(isDeleted ? "deleted" : "kept"); }, false);
  };
  calls();
  ask(noting());
  std::string call = calls("AccountLogout").front();
  // The first argument of the noted call is the name of the object that waits for the result: the
  // text between the bracket and the first comma.
  auto receiver = call.substr(call.find('(') + 1);
  answer(receiver.substr(0, receiver.find(',')), "OnResult", R"({"status": "1"})");
  // With no device left nobody can reply, so the request falls back to the false given to Answer,
  // which is noted as "kept".
  DeviceClass::removeAll();
  ask(noting());
  EXPECT_THAT(Journal::take(), ElementsAre("deleted", "kept"));
}

}  // namespace
