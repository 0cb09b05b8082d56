#include "engine/device/StandInDevice.h"

#include "engine/Engine.h"
#include "engine/device/Bridge.h"
#include "engine/scene/Project.h"
#include "engine/scene/Scene.h"
#include "engine/storage/Json.h"
#include "engine/storage/Resources.h"
#include "engine/ui/Button.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct Counter : Component {
  static const Class description;
  void OnPaid(std::string text) { Journal::note(text); }
};
const Class Counter::description = Class::of<Counter>("Counter").deviceOperation("OnPaid", &Counter::OnPaid);

struct StandInDeviceTest : EngineTest {
  StandInDeviceTest() { Object::create("Counter").add<Counter>(); }
  // Device classes and resource folders are shared by the whole process and would otherwise still
  // be there for the next test.
  ~StandInDeviceTest() override {
    DeviceClass::removeAll();
    Resources::forgetFolders();
  }

  void install(const std::string& methods) {
    // The file must be written before install, which reads the descriptions.
    content.write("Device/Shop.xml", "<device class=\"com.Shop\">" + methods + "</device>");
    StandInDevice::install();
  }

  ContentFolder content;
  Bridge shop{"com.Shop"};
};

TEST_F(StandInDeviceTest, AnswersAsItsFileSays) {
  // The attributes flag, number and text are answers given at once, and message elements are sent
  // later. $1 and $2 stand for the arguments of the call, after is a delay in seconds, times
  // repeats a message, and each sends one message per element of a JSON list, with $each for the
  // element.
  install(R"(
    <method name="isOpen" flag="true"/> <method name="price" number="12"/> <method name="name" text="灯"/>
    <method name="pay"><message object="Counter" method="$2">paid $1</message></method>
    <method name="payLate"><message object="Counter" method="OnPaid" after="60">late</message></method>
    <method name="payTwice"><message object="Counter" method="OnPaid" times="2">twice</message></method>
    <method name="neverPay"/>
    <method name="load"><message each="$1" object="Counter" method="OnPaid">{"unit": $each.unit}</message></method>)");
  EXPECT_TRUE(shop.call<bool>("isOpen"));
  EXPECT_EQ(shop.call<int>("price"), 12);
  EXPECT_EQ(shop.call<std::string>("name"), "灯");

  shop.call("payLate");
  // The second argument names the operation to call and the first goes into the text, which gives
  // "paid 7".
  shop.call("pay", 7, "OnPaid");
  shop.call("payTwice");
  shop.call("neverPay");
  // $each.unit may be a number or a whole object; the object is written anew, so its spacing
  // differs from the input.
  shop.call("load", R"([{"unit": 3}, {"unit": {"id": "a"}}])");
  EXPECT_THAT(Journal::take(), IsEmpty()) << "never inside the call";
  step();
  EXPECT_THAT(
      Journal::take(), ElementsAre("paid 7", "twice", "twice", R"({"unit": 3})", R"({"unit": {"id":"a"}})"));
  // With the frame before, this stays just short of the 60 s that payLate waits.
  stepFor(59);
  EXPECT_THAT(Journal::take(), IsEmpty());
  stepFor(1);
  EXPECT_THAT(Journal::take(), ElementsAre("late"));
  // The calls are kept in order: isOpen, price, name and payLate come before pay, which so has
  // index 4. The class appears without its package.
  EXPECT_EQ(StandInDevice::takeCalls()[4], "Shop.pay(7, OnPaid)");
  EXPECT_THAT(logged(), IsEmpty());
}

TEST_F(StandInDeviceTest, KeepsWhatItWasTold) {
  // Two entries share the name best. The first applies once something has been kept as run, and
  // until then the call falls through to the second. add keeps its argument under that name and
  // replaces what was there.
  install(R"(
    <method name="best" needs="run"><message object="Counter" method="OnPaid">$run.points</message></method>
    <method name="best"><message object="Counter" method="OnPaid">none</message></method>
    <method name="add" keeps="run"/>)");
  shop.call("best");
  for (const char* run : {R"({"points": 7})", R"({"points": 5})"}) {
    shop.call("add", run);
    shop.call("best");
  }
  // The messages arrive together in one frame, yet read 7 and 5: their text is filled in when the
  // call is made, not when they are delivered.
  step();
  EXPECT_THAT(Journal::take(), ElementsAre("none", "7", "5"));
}

TEST_F(StandInDeviceTest, AsksThePlayer) {
  // The question is shown with a panel from the game's own content, which therefore has to be
  // loaded first.
  Resources::addFolder(Resources::ownFolder());
  Project::load();
  install(R"(
    <method name="pay" question="支付 $1？">
      <choice text="支付"><message object="Counter" method="OnPaid">$1</message></choice>
      <choice text="取消"><message object="Counter" method="OnPaid">0</message></choice>
    </method>)");
  shop.call("pay", 5);
  // The second question waits for the answer to the first. Cancelling the call with 5 gives "0",
  // then paying in the one with 6 gives "6".
  shop.call("pay", 6);
  step();
  EXPECT_THAT(Journal::take(), IsEmpty());
  for (const char* answer : {"取消", "支付"}) {
    Scene::find(std::string("DeviceQuestion(Clone)/Panel/Plate/Choices/") + answer)->get<Button>()->click();
    // Gives the answered panel time to go and the next one time to appear, before the loop looks
    // for its button by path.
    step(2);
  }
  EXPECT_THAT(Journal::take(), ElementsAre("0", "6"));
  EXPECT_FALSE(Scene::find("DeviceQuestion(Clone)"));
}

TEST_F(StandInDeviceTest, IsStillHeardWhenTheGameEndsInTheSameFrame) {
  install(R"(
    <method name="pay" quits="true">
      <message object="Counter" method="OnPaid">paid</message>
      <message object="Counter" method="OnPaid" after="60">late</message>
    </method>)");
  shop.call("pay");
  // Returns because pay quits the game. The message without a delay is still delivered, the one
  // that is due after 60 s is lost.
  Engine::run();
  EXPECT_THAT(Journal::take(), ElementsAre("paid"));
}

// Uses the game's own files in content/Device, and waits for the slowest answer.
TEST_F(StandInDeviceTest, StandsInForTheWholePhone) {
  Resources::addFolder(Resources::ownFolder());
  StandInDevice::install();
  for (const char* name :
       {"com.tavr.PaymentSdkV2.PaymentTav", "com.tavr.gamecenter.sdk.offline.api.SdkAPI",
        "com.tavr.gamecenter.sdk.offline.api.LogAPI", "com.tavr.wxsdk.api.WXApi", "com.games.qd.sdks.AdAPIV2",
        "com.games.qd.sdks.account.QDSDK", "com.tavr.adcharage.ui.ShowInfoDialog"})
    EXPECT_TRUE(Bridge(name)) << name;

  // The answers of the game's own files go to an object of this name.
  Object::create("TavrinManager").add<Counter>();
  Bridge services("com.tavr.gamecenter.sdk.offline.api.SdkAPI"), ads("com.games.qd.sdks.AdAPIV2");
  // The operation to answer to is the first argument here, the second or third in the calls below,
  // and the ads also take the name of the object.
  for (const char* method : {"getPacksListT", "getMonthpaycodeT"}) services.call(method, "OnPaid");
  for (const char* method : {"getCDKeyT", "getAddRankT", "getZhengBaiSaiT"})
    services.call(method, "", "OnPaid");
  services.call("updateUserT", "name", "", "OnPaid");
  services.call("addScoreT", R"({"totalScore": 7})", "", "OnPaid");
  ads.call("getAdConfig", "TavrinManager", "OnPaid");
  stepFor(1);
  std::vector<std::string> answers = Journal::take();
  // One answer per call: 2 + 3 + 1 + 1 + 1 = 8. Each must be JSON with the status 1.
  EXPECT_EQ(answers.size(), 8u);
  for (const std::string& answer : answers) EXPECT_EQ(Json::parse(answer)["status"].integer(), 1) << answer;
  EXPECT_THAT(logged(), IsEmpty());
}

TEST_F(StandInDeviceTest, MistakesInItsFilesAreLogged) {
  install(R"(<method name="pay" txt="1"><mesage/></method>)");
  // One line for the unknown attribute txt and one for the unknown element mesage; reading them
  // also empties the log for the next check.
  EXPECT_EQ(logged().size(), 2u);
  shop.call("refund");
  EXPECT_THAT(logged(), ElementsAre("the device has no com.Shop.refund"));
}

}  // namespace
