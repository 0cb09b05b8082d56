/*
 * Checks calls from the game to classes of the device and the answers that come back as messages.
 * Shop plays the device: it returns a value at once, sends messages to the object Till, or does
 * neither. Messages wait for a later frame and then go to the components of the named object that
 * have marked an operation for the device, so the tests call, step and then read the journal.
 */
#include "engine/device/Bridge.h"

#include "engine/device/DeviceMessages.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

// A device class whose methods answer as their names say: at once, twice, late or never.
struct Shop : DeviceClass {
  // An empty optional means that there is no such method, while an empty DeviceValue means that
  // the method exists and has nothing to return. The bridge logs the first as missing and accepts
  // the second.
  std::optional<DeviceValue> call(const std::string& method,
                                  const std::vector<DeviceValue>& arguments) override {
    if (method == "buy") return note(arguments), DeviceMessages::send("Till", "OnPaid", "1"), DeviceValue();
    if (method == "buyTwice")
      return DeviceMessages::send("Till", "OnPaid", ""), DeviceMessages::send("Till", "OnPaid", "2"),
             DeviceValue();
    if (method == "never") return DeviceValue();
    if (method == "isOpen") return true;
    if (method == "price") return 12;
    if (method == "name") return "shop";
    if (method == "broken") throw std::runtime_error("no network");
    return std::nullopt;
  }
  static void note(const std::vector<DeviceValue>& arguments) {
    std::string kinds;
    // Notes the index of each argument's type within DeviceValue, one digit per argument.
    for (const DeviceValue& argument : arguments) kinds += std::to_string(argument.index());
    Journal::note("buy " + kinds);
  }
};

struct Till : Component {
  static const Class description;
  void OnPaid(std::string code) { Journal::note("paid \"" + code + "\""); }
  void Empty() { Journal::note("robbed"); }
};
// Both are operations, but only OnPaid may be called by the device.
const Class Till::description =
    Class::of<Till>("Till").deviceOperation("OnPaid", &Till::OnPaid).operation("Empty", &Till::Empty);

struct BridgeTest : EngineTest {
  BridgeTest() { DeviceClass::install("com.shop", std::make_shared<Shop>()); }
  ~BridgeTest() override { DeviceClass::removeAll(); }
  Bridge shop{"com.shop"};
};

TEST_F(BridgeTest, ArgumentsKeepTheirKindsAndResultsArrive) {
  shop.call("buy", currentActivity, "text", 7, 1.5f, true);
  // Activity, text, int, float and bool arrive as the kinds 5, 4, 2, 3 and 1; a float turned into
  // an int would show as a second 2.
  EXPECT_THAT(Journal::take(), ElementsAre("buy 54231"));
  EXPECT_TRUE(shop.call<bool>("isOpen"));
  EXPECT_EQ(shop.call<int>("price"), 12);
  EXPECT_EQ(shop.call<std::string>("name"), "shop");
}

TEST_F(BridgeTest, WhatIsMissingOrBrokenAnswersEmptyWithOneLine) {
  Bridge missing("com.nowhere"), notStarted;
  EXPECT_FALSE(missing);
  // Asking twice shows that each missing thing is logged once. The bridge without a class answers
  // empty too, but logs nothing.
  for (int i = 0; i < 2; ++i) {
    EXPECT_FALSE(missing.call<bool>("isOpen"));
    EXPECT_EQ(shop.call<int>("refund", 3), 0);
    EXPECT_EQ(notStarted.call<std::string>("name"), "");
  }
  EXPECT_THAT(logged(), ElementsAre("the device has no com.nowhere", "the device has no com.shop.refund"));
  // The method answers with an int; it is not converted to text but gives an empty one and a line
  // in the log.
  EXPECT_EQ(shop.call<std::string>("price"), "");
  EXPECT_EQ(shop.call<int>("broken"), 0);
  EXPECT_THAT(
      logged(),
      ElementsAre("com.shop.price answered with another kind of value", "no network in broken of com.shop"));
}

TEST_F(BridgeTest, AnswersComeWithALaterFrameToEveryComponentThatTakesThem) {
  Object& object = Object::create("Till");
  object.add<Till>();
  object.add<Till>();
  shop.call("never");
  shop.call("buy");
  shop.call("buyTwice");
  EXPECT_THAT(Journal::take(), ElementsAre("buy ")) << "answered inside the call";
  step();
  // Three messages reach two components, which makes six notes. Each message goes to both before
  // the next one is handed out, and the empty text is delivered like any other.
  EXPECT_THAT(Journal::take(),
              ElementsAre("paid \"1\"", "paid \"1\"", "paid \"\"", "paid \"\"", "paid \"2\"", "paid \"2\""));
  // A second frame brings nothing, so messages are delivered once.
  step();
  EXPECT_THAT(Journal::take(), ElementsAre());
}

TEST_F(BridgeTest, DeviceReachesOnlyWhatIsMarkedForIt) {
  Object::create("Till").add<Till>();
  // Till does have an operation Empty, but not for the device, so this is refused just like the
  // message to an object that does not exist.
  DeviceMessages::send("Till", "Empty", "");
  DeviceMessages::send("Cellar", "OnPaid", "1");
  step();
  EXPECT_THAT(Journal::take(), ElementsAre());
  EXPECT_THAT(logged(), ElementsAre("nobody takes the device's answer Empty to Till",
                                    "nobody takes the device's answer OnPaid to Cellar"));
}

}  // namespace
