/*
 * Drives the start panel with taps and the remote control. The game begins only after the player
 * has given his consent, which is stored as 1 or 0 and can be taken back; the fixture reads the
 * mark, the arrow and the stored number. Further tests count the device calls for the start page
 * and bring back purchases by their product names.
 */
#include "ui/menu/SelectModelUI.h"

#include "core/saved/Saved.h"
#include "engine/device/Application.h"
#include "tests/ui/flow/FlowTest.h"

namespace {

struct SelectModelUITest : FlowTest {
  static bool isAgreed() { return bool(widget("SelectModelUI/Consent/Mark")); }
  static bool isPointedAt() { return bool(widget("SelectModelUI/Consent/Arrow")); }
  Saved<int> kept{"FirstLoading", Store::Plain};
};

TEST_F(SelectModelUITest, WhoPlaysHasAgreed) {
  SelectModelUI::Show();
  stepFor(1);
  EXPECT_FALSE(isAgreed());
  EXPECT_TRUE(isPointedAt());
  tap("SelectModelUI/Start");
  EXPECT_TRUE(widget("SelectModelUI"));
  EXPECT_EQ(UIManager::instance->AlertTipPanel->childCount(), 1);
  tap("SelectModelUI/VIP");
  EXPECT_EQ(UIManager::instance->AlertTipPanel->childCount(), 0) << "it would lie over the other panel";
  press(kBack);
  tap("SelectModelUI/Start");

  press(kConfirm);
  EXPECT_TRUE(isAgreed()) << "the focus has gone there";
  EXPECT_EQ(UIManager::instance->AlertTipPanel->childCount(), 0) << "nobody needs to be told any more";
  EXPECT_FALSE(isPointedAt());
  EXPECT_EQ(kept, 1);
  // Giving consent has moved the focus on to the start button, so the same key now begins the
  // game.
  press(kConfirm);
  EXPECT_FALSE(widget("SelectModelUI"));
  EXPECT_TRUE(widget("UIMain"));

  press(kBack);
  EXPECT_TRUE(widget("SelectModelUI"));
  tap("SelectModelUI/Consent");
  EXPECT_EQ(kept, 0) << "it can be taken back";
  // Closing and showing the panel makes it read the stored consent again.
  UIManager::instance->HidePanel("SelectModelUI", true);
  SelectModelUI::Show();
  EXPECT_TRUE(isPointedAt());

  // The first press brings the question whether to quit, and the second one closes it again.
  press(kBack);
  press(kBack);
  EXPECT_FALSE(Application::isQuitting()) << "he is asked, and stays";
  press(kBack);
  press(kConfirm);
  EXPECT_TRUE(Application::isQuitting());
  EXPECT_THAT(logged(), testing::IsEmpty());
}

TEST_F(SelectModelUITest, ItAsksForTheStartPageOnce) {
  auto asked = [] {
    auto calls = StandInDevice::takeCalls();
    return std::ranges::count_if(
        calls, [](const std::string& call) { return call.find("getAdPage") != call.npos; });
  };
  SelectModelUI::Show();
  stepFor(0.4f);
  // The request waits a moment after the panel has opened: it is not out after 0.4 seconds but is
  // after 0.7.
  EXPECT_EQ(asked(), 0);
  stepFor(0.3f);
  EXPECT_EQ(asked(), 1);
  UIManager::instance->HidePanel("SelectModelUI");
  SelectModelUI::Show();
  stepFor(1);
  EXPECT_EQ(asked(), 0);
}

TEST_F(SelectModelUITest, WhatWasPaidForOnAnotherDeviceComesBack) {
  constexpr int kFirstWings = 4000, kWings = 5;
  SelectModelUI::Show();
  SelectModelUI& cover = *SelectModelUI::s_instance;
  // Neither a failed restore nor an unknown product may give anything.
  cover.RestoreCallback(false, 0, "com.tavr.GlaivernAct.superAwake");
  cover.RestoreCallback(true, 0, "com.tavr.GlaivernAct.nothing");
  EXPECT_EQ(count(kFirstWings), 0);
  // The product stands for five wings, items 4000 to 4004. Restoring it again must leave one of
  // each.
  for (int again = 0; again < 2; ++again) {
    cover.RestoreCallback(true, 0, "com.tavr.GlaivernAct.superAwake");
    for (int i = 0; i < kWings; ++i) EXPECT_EQ(count(kFirstWings + i), 1);
  }
}

}  // namespace
