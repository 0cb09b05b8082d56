/*
 * Puts a device question over an open dialog and checks that keys reach the question first and the
 * dialog only once it has been answered. Both write to the same list of answers, so the list shows
 * who got each key.
 */
#include "engine/device/DeviceQuestion.h"
#include "tests/support/PanelTest.h"
#include "ui/shell/dialogs/UIUniversalView.h"
#include "ui/shell/remote/IptvManager.h"

namespace {

using DeviceQuestionPanelTest = PanelTest;
using testing::ElementsAre;

TEST_F(DeviceQuestionPanelTest, TheRemoteControlAnswersTheDeviceFirst) {
  std::vector<std::string> answers;
  UIUniversalView::Show(
      {.info = "?",
       .ok = "ok",
       .callback = Callback<int>([&](int answer) { answers.push_back(fmt::format("panel {}", answer)); })});
  auto ask = [&] {
    // The answer is the index of the choice: "pay" is 0, "fail" 1 and "cancel" 2, which the back
    // key also gives.
    DeviceQuestion::ask("?", {{"pay", "payment"}, {"fail"}, {"cancel"}}, [&](int answer) {
      answers.push_back(fmt::format("device {}", answer));
    });
    step(2);
  };
  ask();
  press(kConfirm);
  EXPECT_THAT(answers, testing::IsEmpty()) << "he has not seen yet what he would pay for";
  stepFor(0.5f);
  // Half a second after the ignored press the same key counts.
  press(kConfirm);
  ask();
  press(kKeyRight);
  press(kConfirm);
  ask();
  press(kBack);
  EXPECT_THAT(answers, ElementsAre("device 0", "device 1", "device 2"));
  answers.clear();
  press(kConfirm);
  press(kBack);
  EXPECT_THAT(answers, ElementsAre("panel 0", "panel 2"));
  EXPECT_THAT(logged(), testing::IsEmpty());
}

}  // namespace
