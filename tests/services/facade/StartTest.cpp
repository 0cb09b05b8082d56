// The services begin with the game, whatever the device does.
#include "core/data/GameDataManager.h"
#include "engine/device/DeviceClass.h"
#include "engine/device/StandInDevice.h"
#include "services/facade/TavrinSDK.h"
#include "services/logs/LogSender.h"
#include "services/server/ServerData.h"
#include "tests/support/ServicesTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

struct StartTest : ServicesTest {
  // A device that answers the question for server parameters like this.
  void maker(const std::string& answers) {
    // The answers are message elements inside getPacksListT, so the device sends them when the
    // game asks for its parameters. In them, $1 stands for the first argument of that call, the
    // name of the method to be answered.
    device("Services", R"(<device class="com.tavr.gamecenter.sdk.offline.api.SdkAPI">
      <method name="initAPIT"/><method name="doInit"/><method name="getChannelId" text="1000000"/><method name="getPacksListT">)" +
                           answers + "</method></device>");
  }
  static TavrinSDK& facade() { return *TavrinManager::instance->tavrinSDK; }

  // Whatever happened at the start, the player can buy, and the maker hears of it.
  static void expectThatItPlays() {
    // Buys 70 diamonds and expects exactly 70 afterwards, so a test can use this once and must not
    // give diamonds before. The calls are emptied first, so that initLogT is counted for this
    // purchase alone.
    EXPECT_TRUE(*PaymentManager::isInited);
    EXPECT_EQ(GameDataManager::getCurrentChannel(), GameChannel::CM);
    calls();
    PaymentManager::instance->StartBuyItem(-1, ItemID::Diamond, 70);
    answer("JavaInterface", "handleResult", "1");
    EXPECT_EQ(count(ItemID::Diamond), 70);
    EXPECT_THAT(calls("initLogT"), ElementsAre("LogAPI.initLogT(3)"));
  }
};

constexpr const char* kAnswer =
    R"(<message object="TavrinManager" method="$1" {}>{{"status": 1, "param": {{"lamps": "{}"}}}}</message>)";

// The first argument adds attributes to the message, such as a delay, and the second becomes the
// value of lamps. It is sent as a string and read as a number.
std::string saying(const char* when, int lamps) {
  return fmt::format(kAnswer, when, lamps);
}

TEST_F(StartTest, EachStepComesOnceAndInItsOrder) {
  maker(saying("", 7));
  start();
  std::vector<std::string> steps;
  // Only calls to the two services of the maker are compared, and the same call several times in a
  // row counts as one step.
  for (const std::string& call : calls()) {
    bool isOfMaker = call.starts_with("PaymentTav") || call.starts_with("SdkAPI");
    if (isOfMaker && (steps.empty() || steps.back() != call)) steps.push_back(call);
  }
  EXPECT_THAT(
      steps, ElementsAre("PaymentTav.onCreate(activity)", "PaymentTav.getPcardType(activity)",
                         "SdkAPI.initAPIT(activity, 100100, )", "SdkAPI.doInit(1, )", "SdkAPI.getChannelId()",
                         "PaymentTav.isCT()", "PaymentTav.getPcardType(activity)", "PaymentTav.isCMuser()",
                         "SdkAPI.getPacksListT(onGotPackageListData)"));
  EXPECT_EQ(GameDataManager::getVali(G_DataType::GAME_APP_ID), 100100);
  EXPECT_EQ(GameDataManager::getValstr(G_DataType::Channel_ID), "1000000");
  EXPECT_EQ(GameDataManager::getValstr(G_DataType::Channel_ScriptDefineSymbol), "lantern");
  // Messages of the device arrive with a step, so the parameters are read after one.
  step();
  EXPECT_EQ(ServerData::GetIntParam("lamps", 0), 7);
  EXPECT_TRUE(facade().isSDKInitialized);
  EXPECT_THAT(logged(), IsEmpty());
  expectThatItPlays();
}

TEST_F(StartTest, ALateAnswerCountsFromThenOn) {
  maker(saying("after=\"90\"", 7));
  start();
  expectThatItPlays();
  // The answer needs 90 seconds, so the default 3 holds while the player already buys. After 91
  // steps of one second it is 7.
  EXPECT_EQ(ServerData::GetIntParam("lamps", 3), 3);
  step(91, 1);
  EXPECT_EQ(ServerData::GetIntParam("lamps", 3), 7);
}

TEST_F(StartTest, ASecondAnswerReplacesTheFirst) {
  maker(saying("", 7) + saying("after=\"0.1\"", 8) + saying("after=\"0.1\" times=\"2\"", 9));
  start();
  facade().OnGotPackageListData.add(facade(), [] { Journal::note("parameters"); });
  stepFor(1);
  // The answers carry 7, 8 and 9, and the one that arrives last decides.
  EXPECT_EQ(ServerData::GetIntParam("lamps", 0), 9);
  EXPECT_EQ(Journal::take().size(), 3);
  expectThatItPlays();
}

TEST_F(StartTest, AWrongAnswerChangesNothing) {
  // The first three are no JSON, no text, and a refusal with status 0, whose parameters must not
  // be used. The last two name methods that the device may not call, and each of those leaves a
  // line in the log.
  maker(R"(<message object="TavrinManager" method="$1">Please log in</message>
           <message object="TavrinManager" method="$1"/>
           <message object="TavrinManager" method="$1">{"status": 0, "param": {"lamps": 7}}</message>
           <message object="TavrinManager" method="initSDK">1</message>
           <message object="Items" method="AddItem">1</message>)");
  start();
  step();
  EXPECT_EQ(ServerData::GetIntParam("lamps", 3), 3);
  EXPECT_FALSE(facade().isSDKInitialized);
  EXPECT_EQ(logged().size(), 2) << "the device can call only what is marked for it";
  expectThatItPlays();
}

TEST_F(StartTest, WithoutAnyAnswerAllDefaultsHold) {
  maker("");
  start();
  // Ten minutes in steps of one second, to show that the game does not depend on an answer that
  // never comes.
  step(600, 1);
  EXPECT_TRUE(TavrinSDK::UseValidateUI());
  expectThatItPlays();
}

// Every call of it fails.
struct BrokenDevice : DeviceClass {
  std::optional<DeviceValue> call(const std::string&, const std::vector<DeviceValue>&) override {
    throw std::runtime_error("no service");
  }
};

TEST_F(StartTest, AFailingDeviceStopsNoStep) {
  start();
  // The services have already started once with a working device. Now initSDK runs again with one
  // that throws, and the channel falls back from CM to NORMAL.
  DeviceClass::install("com.tavr.gamecenter.sdk.offline.api.SdkAPI", std::make_shared<BrokenDevice>());
  logged();
  facade().initSDK();
  EXPECT_EQ(GameDataManager::getCurrentChannel(), GameChannel::NORMAL);
  // getPacksListT is the last step in the order above, so its line in the log shows that the
  // failures before it did not end the start.
  EXPECT_THAT(logged(), testing::Contains(HasSubstr("no service in getPacksListT")));
}

TEST_F(StartTest, AComputerWithoutADeviceStartsToo) {
  Object::create("Items").add<ItemManager>();
  // start() is left out here, and the objects are made by hand without installing a device.
  Resources::load<Template>("Managers/Services")->copy();
  step(2);
  EXPECT_TRUE(*PaymentManager::isInited);
  Journal::take();
  PaymentManager::instance->StartBuyItem(
      -1, ItemID::Diamond, 70, PaymentManager::CallBack_Void_BII([](bool isPaid, int, int) {
        Journal::note(isPaid ? "paid" : "unpaid");
      }));
  // Nobody can answer this purchase, so it is given up within 301 seconds and the buyer is told
  // once.
  step(301, 1);
  EXPECT_THAT(Journal::take(), ElementsAre("unpaid"));
}

TEST_F(StartTest, TheMakersServicesWaitForThePayments) {
  maker("");
  StandInDevice::install();
  Object::create("Items").add<ItemManager>();
  // The copy is inactive so that PaymentManager can be switched off before anything in it begins
  // to run.
  Object& services = Resources::load<Template>("Managers/Services")->copyInactive();
  Object& payments = *services.find("PaymentManager");
  payments.setActive(false);
  services.setActive(true);
  step(2);
  // Not one call may reach the device while the payments are off. Once they are on, initAPIT comes
  // exactly once.
  EXPECT_THAT(calls(), IsEmpty());
  payments.setActive(true);
  step(2);
  EXPECT_EQ(calls("initAPIT").size(), 1);
  expectThatItPlays();
}

TEST_F(StartTest, CountsTheDialogsOfTheDevice) {
  start();
  TavrinManager::OnSDKDialogShowEvent2->add(
      facade(), [](bool isOpen, int count) { Journal::note(fmt::format("{} {}", isOpen, count)); });
  // "1" opens a dialog and "0" closes one. The listener gets the number that are open afterwards,
  // so closing one of two reports 1.
  for (const char* text : {"1", "1", "0"}) answer("TavrinManager", "SDKDialogShow", text);
  EXPECT_THAT(Journal::take(), ElementsAre("true 1", "true 2", "false 1"));
}

}  // namespace
