/*
 * Checks how an answer from the device finds the code that asked for it. createCallback makes an
 * object with a name of its own, the device sends its message to that name, and the callback runs
 * in a later step. The answer uses up the object unless autoDestroy is off.
 */
#include "services/device/StringCallback.h"

#include "engine/device/DeviceMessages.h"
#include "engine/scene/Scene.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::StartsWith;

struct StringCallbackTest : EngineTest {
  static LateCallback<std::string> note(const std::string& who) {
    return LateCallback<std::string>([who](std::string text) { Journal::note(who + ": " + text); });
  }
};

TEST_F(StringCallbackTest, EachRequestGetsItsOwnAnswerOnce) {
  std::string first = StringCallback::createCallback("Logout", note("first")).object().name();
  std::string second = StringCallback::createCallback("Logout", note("second")).object().name();
  EXPECT_THAT(first, StartsWith("Logout_Result_Callback_"));
  // Answers come in the order of the messages, not of the requests. An empty text is an answer
  // too, so "again" is already one too many, though it was sent before the step.
  DeviceMessages::send(second, StringCallback::METHOD, "2");
  DeviceMessages::send(first, StringCallback::METHOD, "");
  DeviceMessages::send(first, StringCallback::METHOD, "again");
  step();
  EXPECT_THAT(Journal::take(), ElementsAre("second: 2", "first: "));
  EXPECT_FALSE(Scene::find(first));
}

TEST_F(StringCallbackTest, ALateAnswerReachesOnlyWhoStillWaits) {
  Object& page = Object::create("Page");
  std::string receiver =
      StringCallback::createCallback("Logout", {page.add<StringCallback>(), note("page")}).object().name();
  // Switching the page off ends its wait for good; switching it on again does not bring it back.
  // The receiver still goes away with the late message.
  page.setActive(false);
  page.setActive(true);
  DeviceMessages::send(receiver, StringCallback::METHOD, "1");
  step();
  EXPECT_THAT(Journal::take(), testing::IsEmpty());
  EXPECT_FALSE(Scene::find(receiver));
}

TEST_F(StringCallbackTest, SomeStayOrLeaveTheirObject) {
  StringCallback& kept = StringCallback::createCallback("Mail", note("kept"));
  kept.autoDestroy = false;
  Object& shared = Object::create("SDKLinkUI");
  shared.add<StringCallback>().callback = note("shared");
  for (int i = 0; i < 2; ++i) {
    DeviceMessages::send(kept.object().name(), StringCallback::METHOD, "1");
    DeviceMessages::send("SDKLinkUI", StringCallback::METHOD, "1");
    step();
  }
  // In the second round only kept answers. The shared callback is used up after one message, but
  // its object stays because it was not made by createCallback.
  EXPECT_THAT(Journal::take(), ElementsAre("kept: 1", "shared: 1", "kept: 1"));
  EXPECT_TRUE(Scene::find("SDKLinkUI"));
}

}  // namespace
